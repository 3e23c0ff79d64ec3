namespace Game.UI.Widgets.Skills;

/// Announces that a skill was unlocked or has improved.
public sealed class SkillInfoWidget(string skillGuid, bool isUpgrade, bool isBurstUnlock) : StatefulWidget
{
    public string SkillGuid => skillGuid;

    public bool IsUpgrade => isUpgrade;

    public bool IsBurstUnlock => isBurstUnlock;

    public Action? OnClose { get; init; }
}

namespace Game.UI.Widgets.Skills;

/// The card of a skill. A tap explains it.
public sealed class SkillItemWidget(string skillGuid, string ownerKey) : StatefulWidget
{
    public string SkillGuid => skillGuid;

    public string OwnerKey => ownerKey;

    public WidgetViewReference ViewReference { get; init; } = UiConstants.Views.Skills.Item;
}

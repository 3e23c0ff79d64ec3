/*
 * Wraps SkillMenuWidget in a popup titled after the skill shown. The title's key sits in an atom
 * that starts from the widget and is later set from outside, by SkillMenuState through the global
 * key.
 */
using Engine.Reactive;
using Game.UI.Widgets.Popups;

namespace Game.UI.Widgets.Skills;

/// <summary>The popup that explains a skill. Its title follows when the player looks at the hero's other skills.</summary>
public sealed class SkillItemMenuWidget : StatefulWidget
{
    public SkillItemMenuWidget(string skillGuid, string skillKey, string heroGuid)
    {
        (SkillGuid, SkillKey, HeroGuid) = (skillGuid, skillKey, heroGuid);
        // Without this key, CurrentState would not lead to this popup and its title would stay
        // with the first skill.
        Key = SkillItemMenuState.SkillItemMenuKey;
    }

    public string SkillGuid { get; }

    public string SkillKey { get; }

    public string HeroGuid { get; }

    public Action? OnClose { get; init; }
}

sealed class SkillItemMenuState : HigherOrderState<SkillItemMenuWidget>
{
    readonly Atom<string> skillKey = new("");

    public static GlobalKey<SkillItemMenuState> SkillItemMenuKey { get; } = new();

    public string SkillKey
    {
        get => skillKey.Value;
        set => skillKey.Value = value;
    }

    protected override void InitState() => SkillKey = Widget.SkillKey;

    /// <summary>
    /// Reads the title from the state's SkillKey, but the content from the widget's SkillGuid,
    /// since the menu keeps track of the shown skill itself.
    /// </summary>
    protected override Widget Build(BuildContext context) => new PopupWidget("SKILL_NAME_" + SkillKey)
    {
        Content = new SkillMenuWidget(Widget.SkillGuid, Widget.HeroGuid),
        FitsContent = true,
        OnClose = Widget.OnClose,
    };
}

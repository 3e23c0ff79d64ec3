/*
 * Composes the battle HUD from child panels. The container's state holds one child state per
 * panel, and Render hands each of them to its matching ViewPanel after the base has rendered. Its
 * own single variable is is_hidden; everything else on the HUD is shown by the children.
 */
namespace Game.UI.Views.Hud;

public interface IMainMenuContainerState
{
    IState DynamicWorld { get; }

    IState DynamicScreen { get; }

    IState Team { get; }

    IState TeamAbilities { get; }

    IState RaidbossStatus { get; }

    IState Progression { get; }

    IState Pause { get; }

    IState AutoAim { get; }

    IState Cast { get; }

    IState ToggleAim { get; }

    IState TouchZone { get; }

    IState Reload { get; }

    IState TutorialShootingTip { get; }

    IState Wounds { get; }

    bool IsHidden { get; }
}

public sealed class MainMenuContainerView : AutoView<IMainMenuContainerState>
{
    /// <summary>
    /// Nothing in this class assigns these readonly fields, so they must be filled through ViewPart
    /// before Render uses them.
    /// </summary>
    [ViewPart] readonly ViewPanel dynamicWorldViewPanel;
    [ViewPart] readonly ViewPanel dynamicScreenViewPanel;
    [ViewPart] readonly ViewPanel teamViewPanel;
    [ViewPart] readonly ViewPanel teamAbilitiesViewPanel;
    [ViewPart] readonly ViewPanel raidbossStatusViewPanel;
    [ViewPart] readonly ViewPanel progressionPanel;
    [ViewPart] readonly ViewPanel pauseViewPanel;
    [ViewPart] readonly ViewPanel aimViewPanel;
    [ViewPart] readonly ViewPanel castViewPanel;
    [ViewPart] readonly ViewPanel toggleAimButton;
    [ViewPart] readonly ViewPanel touchZonePanel;
    [ViewPart] readonly ViewPanel reloadPanel;
    [ViewPart] readonly ViewPanel tutorialShootingTip;
    [ViewPart] readonly ViewPanel woundsPanel;

    protected override AutoViewVariableBinding[] Variables => [this.Variable("is_hidden", () => State.IsHidden)];

    /// <summary>
    /// A new HUD part needs three things: a state property, a ViewPart field and a line here.
    /// Without the line its panel gets no state from this view.
    /// </summary>
    protected override void Render()
    {
        base.Render();
        dynamicWorldViewPanel.Render(State.DynamicWorld);
        dynamicScreenViewPanel.Render(State.DynamicScreen);
        teamViewPanel.Render(State.Team);
        teamAbilitiesViewPanel.Render(State.TeamAbilities);
        raidbossStatusViewPanel.Render(State.RaidbossStatus);
        progressionPanel.Render(State.Progression);
        pauseViewPanel.Render(State.Pause);
        // Names differ here: the state's AutoAim goes to aimViewPanel, while ToggleAim goes to
        // toggleAimButton below.
        aimViewPanel.Render(State.AutoAim);
        castViewPanel.Render(State.Cast);
        toggleAimButton.Render(State.ToggleAim);
        touchZonePanel.Render(State.TouchZone);
        reloadPanel.Render(State.Reload);
        tutorialShootingTip.Render(State.TutorialShootingTip);
        woundsPanel.Render(State.Wounds);
    }
}

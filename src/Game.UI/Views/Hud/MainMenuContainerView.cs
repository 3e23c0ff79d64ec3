using Engine.ViewBinding;
using Engine.Widgets;
using Velmora.UI;

namespace Game.UI.Views.Hud;

public interface IMainMenuContainerState
{
    IState DynamicWorld { get; }

    IState DynamicScreen { get; }

    IState Team { get; }

    IState TeamAbilities { get; }

    IState Progression { get; }

    IState Pause { get; }

    IState Alert { get; }

    IState AutoAim { get; }

    IState Cast { get; }

    IState TouchZone { get; }

    IState Reload { get; }

    IState AimHint { get; }

    IState Wounds { get; }

    bool IsHidden { get; }
}

public sealed class MainMenuContainerView : AutoView<IMainMenuContainerState>
{
    [ViewPart] readonly ViewPanel dynamicWorldViewPanel = null!;
    [ViewPart] readonly ViewPanel dynamicScreenViewPanel = null!;
    [ViewPart] readonly ViewPanel teamViewPanel = null!;
    [ViewPart] readonly ViewPanel teamAbilitiesViewPanel = null!;
    [ViewPart] readonly ViewPanel progressionPanel = null!;
    [ViewPart] readonly ViewPanel pauseViewPanel = null!;
    [ViewPart] readonly ViewPanel alertNotificationViewPanel = null!;
    [ViewPart] readonly ViewPanel aimViewPanel = null!;
    [ViewPart] readonly ViewPanel castViewPanel = null!;
    [ViewPart] readonly ViewPanel touchZonePanel = null!;
    [ViewPart] readonly ViewPanel reloadPanel = null!;
    [ViewPart] readonly ViewPanel aimHintPanel = null!;
    [ViewPart] readonly ViewPanel woundsPanel = null!;

    protected override AutoViewVariableBinding[] Variables => [this.Variable("is_hidden", () => State.IsHidden)];

    protected override void Render()
    {
        base.Render();
        dynamicWorldViewPanel.Render(State.DynamicWorld);
        dynamicScreenViewPanel.Render(State.DynamicScreen);
        teamViewPanel.Render(State.Team);
        teamAbilitiesViewPanel.Render(State.TeamAbilities);
        progressionPanel.Render(State.Progression);
        pauseViewPanel.Render(State.Pause);
        alertNotificationViewPanel.Render(State.Alert);
        aimViewPanel.Render(State.AutoAim);
        castViewPanel.Render(State.Cast);
        touchZonePanel.Render(State.TouchZone);
        reloadPanel.Render(State.Reload);
        aimHintPanel.Render(State.AimHint);
        woundsPanel.Render(State.Wounds);
    }
}

using Engine.Cameras;

namespace Game.UI.Views.Missions;

public interface IMissionEndState
{
    int Stage { get; }

    int Mission { get; }

    bool Completed { get; }

    int DropCount { get; }

    Camera? HeroCamera { get; }

    IState DropsState { get; }

    void Leave();

    void RequestHub(string tabKey);
}

public sealed class MissionEndView : AutoView<IMissionEndState>
{
    [ViewPart] readonly ViewPanel dropsPanel;
    [ViewPart] readonly CameraPicture heroPicture;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("stage", () => State.Stage, 1),
        this.Variable("mission", () => State.Mission, 3),
        this.Variable("completed", () => State.Completed, true),
        this.Variable("drop_count", () => State.DropCount, 1),
    ];

    protected override AutoViewEventBinding[] Events =>
    [
        this.Event("leave", () => State.Leave()),
        this.Event("request_hub_heroes_tab", () => State.RequestHub(CoreConstants.MainTabs.HEROES)),
    ];

    protected override void Render()
    {
        base.Render();
        heroPicture.Camera = State.HeroCamera;
        dropsPanel.Render(State.DropsState);
    }
}

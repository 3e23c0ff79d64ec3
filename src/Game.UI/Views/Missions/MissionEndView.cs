/*
 * Shows the outcome of a mission. Result, level numbers and reward flags are variables read from
 * the state, the drops are a child state, and the hero is shown through a camera that the state
 * supplies. Events let the player leave, go to the heroes tab or multiply the reward.
 */
using Engine.Cameras;
using Game.Domain.Definitions;

namespace Game.UI.Views.Missions;

public interface IMissionEndState
{
    string SceneType { get; }

    int Stage { get; }

    int Mission { get; }

    int LevelNumber { get; }

    bool Completed { get; }

    /// <summary>Whether there is something to celebrate.</summary>
    bool IsTriumph { get; }

    /// <summary>Whether stronger heroes would have helped, and the player can make them so.</summary>
    bool AdvisesTraining { get; }

    bool ShowDrops { get; }

    int DropCount { get; }

    /// <summary>Whether the player has got the rewards twice.</summary>
    bool IsDoubled { get; }

    bool ShowMultipleReward { get; }

    /// <summary>
    /// May be null, in which case the picture is given no camera.
    /// </summary>
    Camera? HeroCamera { get; }

    IState DropsState { get; }

    void Leave();

    void RequestHub(string tabKey);

    void MultReward();
}

public sealed class MissionEndView : AutoView<IMissionEndState>
{
    [ViewPart] readonly ViewPanel dropsPanel;
    [ViewPart] readonly CameraPicture heroPicture;

    /// <summary>
    /// previous_level_number is derived here and not part of the state: level 13 gives 12, and
    /// level 1 gives 0, as nothing clamps it.
    /// </summary>
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("scene_type", () => State.SceneType, SceneType.Location),
        this.Variable("stage", () => State.Stage, 1),
        this.Variable("mission", () => State.Mission, 3),
        this.Variable("level_number", () => State.LevelNumber, 13),
        this.Variable("previous_level_number", () => State.LevelNumber - 1, 12),
        this.Variable("completed", () => State.Completed, true),
        this.Variable("is_triumph", () => State.IsTriumph, true),
        this.Variable("advises_training", () => State.AdvisesTraining, false),
        this.Variable("show_drops", () => State.ShowDrops, true),
        this.Variable("drop_count", () => State.DropCount, 1),
        this.Variable("is_doubled", () => State.IsDoubled),
        this.Variable("show_multiple_reward", () => State.ShowMultipleReward, false),
    ];

    /// <summary>
    /// The layout's hub event carries no argument, so the tab key is fixed here. Another tab would
    /// need its own event with another key passed to RequestHub.
    /// </summary>
    protected override AutoViewEventBinding[] Events =>
    [
        this.Event("leave", () => State.Leave()),
        this.Event("request_hub_heroes_tab", () => State.RequestHub(CoreConstants.MainTabs.HEROES)),
        this.Event("mult_reward", () => State.MultReward()),
    ];

    protected override void Render()
    {
        base.Render();
        // The camera is not a variable, so this view hands it over only when Render runs; a camera
        // changed in between is not picked up until then.
        heroPicture.Camera = State.HeroCamera;
        dropsPanel.Render(State.DropsState);
    }
}

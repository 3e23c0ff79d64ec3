namespace Game.UI.Views.Missions;

public interface IMissionFailedScreen
{
    /// <summary>What went wrong, as the names of pictures have it.</summary>
    string Reason { get; }

    /// <summary>What would help, as the names of texts have it.</summary>
    string Advice { get; }

    void Close();
}

public sealed class MissionFailedScreenView : AutoView<IMissionFailedScreen>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("reason", () => State.Reason, "Squad"),
        this.Variable("advice", () => State.Advice, "Squad"),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("close", () => State.Close())];
}

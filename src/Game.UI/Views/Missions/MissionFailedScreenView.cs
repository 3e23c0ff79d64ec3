namespace Game.UI.Views.Missions;

public interface IMissionFailedScreen
{
    /// What went wrong, as the names of texts and pictures have it.
    string Reason { get; }

    void Close();
}

public sealed class MissionFailedScreenView : AutoView<IMissionFailedScreen>
{
    protected override AutoViewVariableBinding[] Variables => [this.Variable("reason", () => State.Reason, "Squad")];

    protected override AutoViewEventBinding[] Events => [this.Event("close", () => State.Close())];
}

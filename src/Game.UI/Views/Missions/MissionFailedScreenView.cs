namespace Game.UI.Views.Missions;

public interface IMissionFailedScreen
{
    void Close();
}

public sealed class MissionFailedScreenView : AutoView<IMissionFailedScreen>
{
    protected override AutoViewEventBinding[] Events => [this.Event("close", () => State.Close())];
}

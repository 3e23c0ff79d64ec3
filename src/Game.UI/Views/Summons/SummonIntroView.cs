namespace Game.UI.Views.Summons;

public interface ISummonIntroState
{
    void Close();
}

public sealed class SummonIntroView : AutoView<ISummonIntroState>
{
    protected override AutoViewEventBinding[] Events => [this.Event("close", () => State.Close())];
}

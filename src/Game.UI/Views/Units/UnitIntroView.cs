namespace Game.UI.Views.Units;

public interface IUnitIntroState
{
    string SpawnKey { get; }

    void Close();
}

public sealed class UnitIntroView : AutoView<IUnitIntroState>
{
    protected override AutoViewVariableBinding[] Variables => [this.Variable("spawn_key", () => State.SpawnKey, "Marksman")];

    protected override AutoViewEventBinding[] Events => [this.Event("close", () => State.Close())];
}

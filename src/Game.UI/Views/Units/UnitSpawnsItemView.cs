namespace Game.UI.Views.Units;

public interface IUnitSpawnsItemState
{
    string SpawnsKey { get; }

    bool IsBoss { get; }
}

public sealed class UnitSpawnsItemView : AutoView<IUnitSpawnsItemState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("spawns_key", () => State.SpawnsKey, "Gunner_Infantry"),
        this.Variable("is_boss", () => State.IsBoss),
    ];
}

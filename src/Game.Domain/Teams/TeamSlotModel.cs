using Game.Domain.Heroes;

namespace Game.Domain.Teams;

/// <summary>A place of a team. Where the team is bound to the squad, a place without a hero of its own shows the one of the squad.</summary>
public sealed class TeamSlotModel(Lifetime lifetime, TeamSlotData data, TeamDef def, SquadSlotsModel squadSlots) : IHasLifetime
{
    public Lifetime Lifetime => lifetime;
    public TeamSlotData Data => data;
    public TeamDef Def => def;
    public int Order => data.Order.Value;
    public string? SquadSlotKey => Order < def.squadSlots.Count ? def.squadSlots[Order] : null;
    public bool HasSquadSlot => SquadSlotKey != null;
    public SquadSlotModel? SquadSlot => SquadSlotKey is { } key && squadSlots.TryGet(key, out var slot) ? slot : null;
    public string? HeroGuid => data.HeroGuid.Value ?? SquadSlot?.HeroGuid;
    public bool IsOccupied => HeroGuid != null;

    /// <summary>Whether a hero may be put here automatically. While a faulty table lacks the place of the squad, its saved hero still holds it.</summary>
    public bool IsFree => !IsOccupied && HasSquadSlot == (SquadSlot != null);

    /// <summary>Puts a hero here, or nobody, and does the same in the squad. Only commands may do that.</summary>
    internal void SetHero(string? heroGuid)
    {
        data.HeroGuid.Value = heroGuid;
        if (SquadSlot is { } squadSlot)
            squadSlot.Data.HeroGuid.Value = heroGuid;
    }
}

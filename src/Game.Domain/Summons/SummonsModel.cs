using Velmora.ExpressionParser;

namespace Game.Domain.Summons;

/// <summary>All summons, and how far the opening of one has come.</summary>
public sealed class SummonsModel : KeyedSingleInstanceModel<SummonDef, SummonData, SummonModel>
{
    readonly GameData gameData;
    readonly Computed<SummonModel?> nextSummon;
    readonly Atom<bool> isOpening = new(false);
    readonly Atom<bool> isOpenAnimToggled = new(false);
    readonly Atom<bool> isOpened = new(false);

    public SummonsModel(Lifetime lifetime, LookupCollection<SummonDef> defs, GameData gameData, AppSharedFormulaContext formulas)
        : base(lifetime, defs, gameData.Summons.SummonsByKey)
    {
        this.gameData = gameData;
        nextSummon = new(lifetime, () => Values.FirstOrDefault(static summon => summon.IsPurchased));
        ProcessEach(lifetime, summon => formulas.RegisterVariable($"{summon.Key}_Available", () => summon.IsPurchaseAvailable ? 1 : 0));
    }

    /// <summary>The first summon with packs to open.</summary>
    public SummonModel? NextSummon => nextSummon.Value;

    /// <summary>Whether a pack waits to be opened, or the player can buy one.</summary>
    public bool CanOpenSingle => NextSummon != null || (TryGet(CoreConstants.Summons.SUMMON_SINGLE, out var single) && single.IsPurchaseAvailable);

    /// <summary>How many packs were ever opened.</summary>
    public int SummonsDropCount => gameData.Summons.DropsCount.Value;

    public bool IsOpening
    {
        get => isOpening.Value;
        set => isOpening.Value = value;
    }

    /// <summary>Whether the player has started the animation that opens the packs.</summary>
    public bool IsOpenAnimToggled
    {
        get => isOpenAnimToggled.Value;
        set => isOpenAnimToggled.Value = value;
    }

    public bool IsOpened
    {
        get => isOpened.Value;
        set => isOpened.Value = value;
    }
}

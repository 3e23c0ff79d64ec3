using Game.Domain.Currencies;
using Game.Domain.Heroes;
using Game.Domain.WishList;

namespace Game.Domain.Summons;

/// <summary>A way to call heroes. The player buys packs of it with boosters and opens them later.</summary>
public sealed class SummonModel : Model<SummonDef, SummonData>
{
    [Inject] readonly CurrenciesModel currencies;
    [Inject] readonly WishListSlotsModel wishListSlots;
    [Inject] readonly HeroesModel heroes;

    readonly Computed<int> availableToPurchase;
    readonly Computed<IReadOnlyList<SummonWishSlotModel>> wishSlots;
    readonly Computed<IReadOnlyList<HeroModel>> wishedHeroes;
    readonly Computed<HashSet<string>> heroesLookup;

    public SummonModel(Lifetime lifetime, SummonDef def, SummonData data) : base(lifetime, def, data)
    {
        availableToPurchase = new(lifetime, CountAvailable);
        wishSlots = new(lifetime, CreateWishSlots);
        wishedHeroes = new(lifetime, FindHeroes);
        heroesLookup = new(lifetime, () => [.. Heroes.Select(static hero => hero.Guid)]);
    }

    public string Key => Def.key;

    public string? AnimationPrefab => Def.animationPrefab;

    /// <summary>Packs that are bought and not yet opened.</summary>
    public int PurchasedCount => Data.PurchasedCount.Value;

    public bool IsPurchased => PurchasedCount > 0;

    /// <summary>How many packs the player can buy now. There is a limit to one purchase, not to the packs that they keep.</summary>
    public int AvailableToPurchase => availableToPurchase.Value;

    public bool IsPurchaseAvailable => AvailableToPurchase > 0;

    public int MaxSizeWishSlots => Def.maxSizeWishSlots;

    public IReadOnlyList<SummonWishSlotModel> WishSlots => wishSlots.Value;

    /// <summary>The heroes that the player hopes for.</summary>
    public IReadOnlyList<HeroModel> Heroes => wishedHeroes.Value;

    public IReadOnlySet<string> HeroesLookup => heroesLookup.Value;

    public bool HasWishListedHeroes => Heroes.Count > 0;

    public bool IsAllWishSlotsOccupied => Heroes.Count >= MaxSizeWishSlots;

    public bool HeroIsInWishList(string heroGuid) => HeroesLookup.Contains(heroGuid);

    int CountAvailable()
    {
        var boosters = currencies.Get(CoreConstants.Currencies.BOOSTERS).Amount;
        return BigDouble.Min(CoreConstants.Summons.MAX_PACK_SIZE, BigDouble.Floor(boosters)).RoundToIntUnsafe();
    }

    IReadOnlyList<SummonWishSlotModel> CreateWishSlots() =>
        [.. Data.WishSlots.Lookup.Select(slot => new SummonWishSlotModel(Lifetime, Def, slot, wishListSlots))];

    IReadOnlyList<HeroModel> FindHeroes() => heroes.FindAll(WishSlots.Select(static slot => slot.HeroGuid));
}

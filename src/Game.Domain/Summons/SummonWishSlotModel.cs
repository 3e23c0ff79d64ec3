using Game.Domain.WishList;

namespace Game.Domain.Summons;

/// <summary>A place for a hero that the player hopes for. While it is empty, it shows the hero of its place on the shared wish list.</summary>
public sealed class SummonWishSlotModel(Lifetime lifetime, SummonDef def, SummonWishSlotData data, WishListSlotsModel wishListSlots)
    : Model<SummonDef, SummonWishSlotData>(lifetime, def, data)
{
    public int Order => Data.Order.Value;

    public string? WishSlotKey => Def.wishSlots.ElementAtOrDefault(Order);

    public bool HasWishSlot => WishSlotKey != null;

    public WishListSlotModel? WishListSlot => WishSlotKey is { } key && wishListSlots.TryGet(key, out var slot) ? slot : null;

    public string? HeroGuid => string.IsNullOrEmpty(Data.HeroGuid.Value) ? WishListSlot?.HeroGuid : Data.HeroGuid.Value;

    public bool IsOccupied => !string.IsNullOrEmpty(HeroGuid);

    /// <summary>Sets the hero of this place, or null for nobody, here and on the shared wish list. Only commands may do that.</summary>
    internal void SetHero(string? heroGuid)
    {
        Data.HeroGuid.Value = heroGuid;
        if (WishListSlot is { } shared)
            shared.Data.HeroGuid.Value = heroGuid;
    }
}

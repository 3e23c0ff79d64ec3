namespace Game.Domain.WishList;

public sealed class WishListSlotModel(Lifetime lifetime, WishListSlotDef def, WishListSlotData data)
    : Model<WishListSlotDef, WishListSlotData>(lifetime, def, data)
{
    public string Key => Def.key;

    /// <summary>What the hero in this place gains in weight when a summon is drawn.</summary>
    public float AdditionalDropWeight => Def.additionalDropWeight;

    public string? HeroGuid => Data.HeroGuid.Value;
    public bool IsOccupied => HeroGuid != null;
}

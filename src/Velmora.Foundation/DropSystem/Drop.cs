using MessagePack;
using Velmora.Numerics;

namespace Velmora.DropSystem;

/// <summary>A reward: what is given and how much of it. The default value is <see cref="None"/>.</summary>
[MessagePackFormatter(typeof(DropFormatter))]
public readonly record struct Drop
{
    const string Nothing = "none";

    readonly string? itemType;
    readonly string? itemKey;
    readonly DropAmountType amountType;
    readonly ProtectedInt intAmount;
    readonly BigDouble bigDoubleAmount;
    readonly Drop[]? lootBoxDrops;

    Drop(string itemType, string itemKey, DropAmountType amountType, int intAmount = 0, BigDouble bigDoubleAmount = default, Drop[]? lootBoxDrops = null)
    {
        this.itemType = itemType;
        this.itemKey = itemKey;
        this.amountType = amountType;
        this.intAmount = intAmount;
        this.bigDoubleAmount = bigDoubleAmount;
        this.lootBoxDrops = lootBoxDrops;
    }

    /// <summary>A loot box with nothing in it.</summary>
    public static Drop None => default;

    /// <summary>Which reward of its kind.</summary>
    public string ItemKey => itemKey ?? Nothing;

    /// <summary>Which of the three amounts the reward has. Reading another one is an error.</summary>
    public DropAmountType AmountType => amountType == default ? DropAmountType.LootBox : amountType;

    /// <summary>How many pieces.</summary>
    public int IntAmount => AmountTypeIs(DropAmountType.Int) ? intAmount : throw NoSuchAmount(nameof(IntAmount));

    /// <summary>How much.</summary>
    public BigDouble BigDoubleAmount => AmountTypeIs(DropAmountType.BigDouble) ? bigDoubleAmount : throw NoSuchAmount(nameof(BigDoubleAmount));

    /// <summary>What is inside.</summary>
    public IReadOnlyList<Drop> LootBoxDrops => AmountTypeIs(DropAmountType.LootBox) ? lootBoxDrops ?? [] : throw NoSuchAmount(nameof(LootBoxDrops));

    /// <summary>A number of pieces.</summary>
    public static Drop Int(string itemType, string itemKey, int amount) => new(itemType, itemKey, DropAmountType.Int, intAmount: amount);

    /// <summary>An amount of something.</summary>
    public static Drop BigDouble(string itemType, string itemKey, BigDouble amount) => new(itemType, itemKey, DropAmountType.BigDouble, bigDoubleAmount: amount);

    /// <summary>A box with rewards inside. They must not change any more.</summary>
    public static Drop LootBox(string itemType, string itemKey, params Drop[] drops) => new(itemType, itemKey, DropAmountType.LootBox, lootBoxDrops: drops);

    /// <summary>The kind of reward.</summary>
    public string GetItemType() => itemType ?? Nothing;

    /// <summary>The amount as players read it; of a loot box, the number of rewards inside.</summary>
    public string GetStringAmount() => AmountType switch
    {
        DropAmountType.Int => intAmount.ToString(),
        DropAmountType.BigDouble => BigString.ToString(bigDoubleAmount),
        _ => ((ProtectedInt)LootBoxDrops.Count).ToString(),
    };

    /// <summary>Whether the reward is of a kind.</summary>
    public bool ItemTypeIs(string type) => GetItemType() == type;

    /// <summary>Whether the reward has this amount.</summary>
    public bool AmountTypeIs(DropAmountType type) => AmountType == type;

    /// <summary>Whether there is nothing to give.</summary>
    public bool IsNone() => AmountTypeIs(DropAmountType.LootBox) && ItemTypeIs(Nothing) && ItemKey == Nothing;

    /// <inheritdoc/>
    public override string ToString() => $"[Drop: type={GetItemType()}, key={ItemKey}, " + AmountType switch
    {
        DropAmountType.Int => $"intAmount={intAmount}]",
        DropAmountType.BigDouble => $"bigDoubleAmount={bigDoubleAmount}]",
        _ => $"lootBoxDrops={string.Join(", ", LootBoxDrops)}]",
    };

    InvalidOperationException NoSuchAmount(string amount) => new($"Cannot get {amount} for {AmountType} drop");
}

/*
 * Writes a reward as an array of four and reads it back in the same order, so both methods must
 * change together. The kind of amount comes early because it decides how the last element is
 * written and read. Loot boxes recurse: Serialize calls itself for each reward inside, while
 * Deserialize goes through ReadDrops, which counts the depth.
 */
using MessagePack;
using MessagePack.Formatters;
using Velmora.Numerics;

namespace Velmora.DropSystem;

/// <summary>Saves rewards as [kind of amount, type, key, amount]. The amount of a loot box is a list of such rewards.</summary>
sealed class DropFormatter : IMessagePackFormatter<Drop>
{
    const int Fields = 4;

    public void Serialize(ref MessagePackWriter writer, Drop drop, MessagePackSerializerOptions options)
    {
        writer.WriteArrayHeader(Fields);
        // Drop.None has no null or zero here: it is saved as [3, "none", "none", []], and IsNone
        // is true for what is read back.
        writer.Write((int)drop.AmountType);
        writer.Write(drop.GetItemType());
        writer.Write(drop.ItemKey);
        // Each amount getter throws for another kind, so only the matching one may be read.
        switch (drop.AmountType)
        {
            case DropAmountType.Int:
                writer.Write(drop.IntAmount);
                break;
            case DropAmountType.BigDouble:
                BigDoubleFormatter.Instance.Serialize(ref writer, drop.BigDoubleAmount, options);
                break;
            default:
                writer.WriteArrayHeader(drop.LootBoxDrops.Count);
                foreach (var inner in drop.LootBoxDrops)
                    Serialize(ref writer, inner, options);
                break;
        }
    }

    public Drop Deserialize(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        // An array of any other length is refused before its elements are read.
        if (reader.ReadArrayHeader() != Fields)
            throw new MessagePackSerializationException("invalid serialized drop");
        var amountType = (DropAmountType)reader.ReadInt32();
        var itemType = reader.ReadString() ?? "";
        var itemKey = reader.ReadString() ?? "";
        return amountType switch
        {
            DropAmountType.Int => Drop.Int(itemType, itemKey, reader.ReadInt32()),
            DropAmountType.BigDouble => Drop.BigDouble(itemType, itemKey, BigDoubleFormatter.Instance.Deserialize(ref reader, options)),
            DropAmountType.LootBox => Drop.LootBox(itemType, itemKey, ReadDrops(ref reader, options)),
            _ => throw new MessagePackSerializationException($"A saved drop has an unknown kind of amount: {amountType}"),
        };
    }

    // A damaged file may hold boxes in boxes without end.
    Drop[] ReadDrops(ref MessagePackReader reader, MessagePackSerializerOptions options)
    {
        // Throws when the nesting passes the limit in the options, before the stack can run out.
        options.Security.DepthStep(ref reader);
        var drops = new Drop[reader.ReadArrayHeader()];
        for (var i = 0; i < drops.Length; i++)
            drops[i] = Deserialize(ref reader, options);
        // Undoes the step above; without it, boxes side by side would count as nested.
        reader.Depth--;
        return drops;
    }
}

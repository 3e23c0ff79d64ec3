using Velmora.UserData;

namespace Game.Domain.Data;

static class SlotExtensions
{
    /// Adds the places that their owner lacks and removes those that it has too many. The others keep their heroes.
    public static void Resize<TSlot>(this UdRepo<TSlot> slots, int size, Func<TSlot, UdValue<int>> order) where TSlot : UdObject
    {
        foreach (var surplus in slots.Lookup.Where(slot => order(slot).Value >= size).ToArray())
            slots.Lookup.Remove(surplus);
        for (var next = slots.Lookup.Count; next < size; next++)
            order(slots.Lookup.Create($"{slots.MyParent!.MyKey}_{next}")).Value = next;
    }
}

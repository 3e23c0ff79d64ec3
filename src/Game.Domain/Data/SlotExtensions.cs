using Game.Domain.Heroes;
using Velmora.UserData;

namespace Game.Domain.Data;

/// <summary>Fits places for heroes to the tables of today.</summary>
static class SlotExtensions
{
    /// <summary>Adds the places that their owner lacks and removes those that it has too many. The others keep their heroes.</summary>
    public static void Resize<TSlot>(this UdRepo<TSlot> slots, int size, Func<TSlot, UdValue<int>> order) where TSlot : UdObject
    {
        foreach (var surplus in slots.Lookup.Where(slot => order(slot).Value >= size).ToArray())
            slots.Lookup.Remove(surplus);
        for (var next = slots.Lookup.Count; next < size; next++)
            order(slots.Lookup.Create($"{slots.MyParent!.MyKey}_{next}")).Value = next;
    }

    /// <summary>Empties places whose hero no longer exists. They would count as taken and never be filled automatically.</summary>
    public static void LetGoOfLost(this IEnumerable<UdValue<string?>> places, HeroesModel heroes)
    {
        foreach (var hero in places)
            if (hero.Value is { } guid && !heroes.IsDefined(guid))
                hero.Value = null;
    }
}

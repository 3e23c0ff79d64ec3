using Game.Domain.Heroes;
using Velmora.UserData;

namespace Game.Domain.Data;

/// <summary>Fits places for heroes to the tables of today.</summary>
static class SlotExtensions
{
    /// <summary>Adds the places that their owner lacks and removes all that don't belong to it. The others keep their heroes. Keys tell which place is which, for a saved number may be damaged.</summary>
    public static void Resize<TSlot>(this UdRepo<TSlot> slots, int size, Func<TSlot, UdValue<int>> order) where TSlot : UdObject
    {
        var keys = Enumerable.Range(0, size).Select(i => $"{slots.MyParent!.MyKey}_{i}").ToArray();
        foreach (var surplus in slots.Lookup.Where(slot => !keys.Contains(slot.MyKey)).ToArray())
            slots.Lookup.Remove(surplus);
        for (var i = 0; i < size; i++)
            order(slots.Lookup.GetOrCreate(keys[i], out _)).Value = i;
    }

    /// <summary>Empties places whose hero no longer exists. They would count as taken and never be filled automatically.</summary>
    public static void LetGoOfLost(this IEnumerable<UdValue<string?>> places, HeroesModel heroes)
    {
        foreach (var hero in places)
            if (hero.Value is { } guid && !heroes.IsDefined(guid))
                hero.Value = null;
    }
}

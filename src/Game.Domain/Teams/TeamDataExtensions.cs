using Game.Domain.Data;

namespace Game.Domain.Teams;

static class TeamDataExtensions
{
    /// Adds the places that a team lacks and removes those that it has too many. The others keep their heroes.
    public static void Resize(this TeamData team, int size)
    {
        var slots = team.Slots.Lookup;
        foreach (var surplus in slots.Where(slot => slot.Order.Value >= size).ToArray())
            slots.Remove(surplus);
        for (var order = slots.Count; order < size; order++)
            slots.Create($"{team.MyKey}_{order}").Order.Value = order;
    }
}

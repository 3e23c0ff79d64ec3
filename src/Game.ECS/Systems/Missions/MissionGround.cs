using System.Runtime.InteropServices;
using Game.Domain.Locations;
using Game.Domain.Units;

namespace Game.ECS.Systems.Missions;

/// <summary>Where the enemies of a mission stand on the map.</summary>
static class MissionGround
{
    const int Draws = 60;

    // The hero comes from the near side, and the mission's number lies there. Both must be seen.
    const float NearSide = 0.7f;

    // In metres, from the middle to the side. Whatever is larger than a man is a boss.
    const float Girth = 0.5f;
    const float BossGirth = 1.7f;

    /// <summary>A point of the mission's circle that is not too near to the places of the others. Bosses stand in its far half, where they hide nobody.</summary>
    public static Vector3 FindRoom(this LocationModel mission, UnitModel unit, List<(UnitModel Unit, Vector3 Place)> taken)
    {
        var (found, mostRoom) = (mission.MapPosition, float.MinValue);
        for (var draw = 0; draw < Draws; draw++)
        {
            var way = RandomUtils.InsideUnitSphere() * mission.MapSpawnBox;
            if (way.Z < 0)
                way.Z *= unit.IsBoss ? -1 : NearSide;
            var (place, room) = (mission.MapPosition + way, float.MaxValue);
            foreach (var other in CollectionsMarshal.AsSpan(taken))
                room = MathF.Min(room, Vector3.Distance(place, other.Place) - GirthOf(other.Unit));
            if (room > mostRoom)
                (found, mostRoom) = (place, room);
        }
        return found;
    }

    static float GirthOf(UnitModel unit) => unit.IsBoss ? BossGirth : Girth;
}

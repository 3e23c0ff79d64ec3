using System.Runtime.InteropServices;
using Game.Domain.Locations;

namespace Game.ECS.Systems.Missions;

/// <summary>Where the enemies of a mission stand on the map.</summary>
static class MissionGround
{
    const int Draws = 8;

    /// <summary>Any point of the mission's circle that is not too near to the places of the others.</summary>
    public static Vector3 FindRoom(this LocationModel mission, List<Vector3> taken)
    {
        var (found, mostRoom) = (mission.MapPosition, -1f);
        for (var draw = 0; draw < Draws; draw++)
        {
            var (place, room) = (mission.MapPosition + RandomUtils.InsideUnitSphere() * mission.MapSpawnBox, float.MaxValue);
            foreach (var other in CollectionsMarshal.AsSpan(taken))
                room = MathF.Min(room, Vector3.DistanceSquared(place, other));
            if (room > mostRoom)
                (found, mostRoom) = (place, room);
        }
        return found;
    }
}

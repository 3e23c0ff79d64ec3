namespace Game.ECS.Components.MapUnits;

/// <summary>What an enemy on the map carries while it is in a state. Durations and delays count down, in seconds.</summary>
public static class MapUnitStates
{
    public struct Spawn
    {
        public float duration;
    }

    public struct Patrol
    {
        public struct Idle
        {
            public float waitDelay;
        }

        public struct Walk;
    }

    public struct Fight;

    public struct Dead;
}

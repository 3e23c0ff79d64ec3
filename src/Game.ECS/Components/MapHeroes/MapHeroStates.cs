namespace Game.ECS.Components.MapHeroes;

/// <summary>What the map's hero carries while in a state. Durations and delays count down, in seconds.</summary>
public static class MapHeroStates
{
    public struct Spawn
    {
        public float duration;
    }

    public struct Travel
    {
        /// <summary>The mission that the hero walks to, if one is left.</summary>
        public Entity nextSpawnerEntity;
    }

    public struct Fight
    {
        public Entity targetSpawnerEntity;
    }

    public struct Victory
    {
        public bool effectPlayed;
        public float effectDelay;
        public float duration;
    }
}

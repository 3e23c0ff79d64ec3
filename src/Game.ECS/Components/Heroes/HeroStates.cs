namespace Game.ECS.Components.Heroes;

/// <summary>What a hero is doing. A hero in a sub-state carries the component of the parent state too.</summary>
public static class HeroStates
{
    public struct Cover
    {
        /// <summary>Seconds for which the hero must want to aim before rising.</summary>
        public float startAimDelay;

        public struct Idle;

        public struct Reloading;
    }

    public struct Aiming
    {
        /// <summary>Seconds for which the hero stays up after the wish to aim has gone.</summary>
        public float keepDelay;
    }

    public struct Ability
    {
        public Entity skillEntity;

        /// <summary>A cast that is aimed at somebody.</summary>
        public struct OnTarget
        {
            public Entity targetEntity;
            /// <summary>Seconds for which the hero stays on the target after the cast.</summary>
            public float keepDelay;
        }

        public struct Idle;
    }

    /// <summary>On the way from one zone of a stealth mission to the next.</summary>
    public struct Patrol
    {
        public struct PreparePatrolMove
        {
            public float duration;
        }

        public struct PatrolMove
        {
            public float speed;
            public int targetZoneNumber;
        }

        public struct EndPatrolMove
        {
            public float duration;
            public int targetZoneNumber;
        }
    }

    public struct Dead;
}

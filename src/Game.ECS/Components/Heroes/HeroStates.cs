namespace Game.ECS.Components.Heroes;

/// What a hero is doing. A hero in a sub-state carries its parent's component too.
public static class HeroStates
{
    public struct Cover
    {
        /// Seconds for which the hero must want to aim before rising.
        public float startAimDelay;

        public struct Idle;

        public struct Reloading;
    }

    public struct Aiming
    {
        /// Seconds for which the hero stays up after the wish to aim has gone.
        public float keepDelay;
    }

    public struct Ability
    {
        public Entity skillEntity;

        /// A cast that is aimed at somebody.
        public struct OnTarget
        {
            public Entity targetEntity;
            /// Seconds for which the hero stays on the target after the cast.
            public float keepDelay;
        }

        public struct Idle;
    }

    /// On the way from one zone of a stealth mission to the next.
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

namespace Game.ECS.Components.Units;

/// What a unit carries while it is in a state. Durations and delays count down, in seconds.
public static class UnitStates
{
    public struct Spawn
    {
        public float duration;
    }

    /// It sinks from the sky to where it was called.
    public struct SpawnFlying
    {
        public float currentDuration;
        public Vector3 spawnPosition;
    }

    public struct Move
    {
        public Vector3 targetPosition;

        /// Seconds in which it got nowhere.
        public float stalledTime;
    }

    public struct WaitTarget
    {
        public float duration;
    }

    public struct Dead
    {
        /// Until the body is taken away.
        public float duration;

        public bool criticalDeath;
    }

    public struct Combat
    {
        public struct Idle;

        public struct Dodging;

        public struct FollowTarget
        {
            public Entity target;

            /// Its own place beside the target.
            public Vector3 offset;

            /// Where it was last heading.
            public Vector3 targetPosition;

            /// Seconds since its last step.
            public float stalledTime;
        }

        /// It casts an ability that puts a unit of its own into the world meanwhile.
        public struct SkillAtTarget
        {
            public Entity abilityEntity;
        }

        public struct SkillIdle;

        public struct PrepareJump
        {
            public Vector3 endPoint;
            public float delay;
        }

        public struct JumpMidAir
        {
            public Vector3 endPoint;
        }

        public struct Teleport
        {
            public Entity teleportSpot;
            public float delay;
        }
    }

    /// It knows nothing of the heroes yet.
    public struct Patrol
    {
        public struct PatrolIdle
        {
            public float duration;
        }

        public struct PatrolMove
        {
            public float speed;

            /// Counts from 1 along its round.
            public int targetPointNumber;

            /// Seconds in which it got nowhere.
            public float stalledTime;
        }

        /// Something has caught its attention.
        public struct SearchEnemy
        {
            public Vector3 targetPoint;

            /// Until it has found out the heroes.
            public float durationTimer;

            public float duration;

            /// Whether it goes on searching when it sees nobody.
            public bool searchWithoutSight;
        }
    }
}

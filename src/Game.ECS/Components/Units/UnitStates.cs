namespace Game.ECS.Components.Units;

/// <summary>What a unit carries while it is in a state. Durations and delays count down, in seconds.</summary>
public static class UnitStates
{
    public struct Spawn
    {
        public float duration;
    }

    /// <summary>It sinks from the sky to where it was called.</summary>
    public struct SpawnFlying
    {
        public float currentDuration;
        public Vector3 spawnPosition;
    }

    public struct Move
    {
        public Vector3 targetPosition;

        /// <summary>Seconds in which it got nowhere.</summary>
        public float stalledTime;
    }

    public struct WaitTarget
    {
        public float duration;
    }

    public struct Dead
    {
        /// <summary>Until the body is taken away.</summary>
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

            /// <summary>Its own place beside the target.</summary>
            public Vector3 offset;

            /// <summary>Where it was last heading.</summary>
            public Vector3 targetPosition;

            /// <summary>Seconds since its last step.</summary>
            public float stalledTime;
        }

        /// <summary>It casts an ability that puts a unit of its own into the world meanwhile.</summary>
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

    /// <summary>It knows nothing of the heroes yet.</summary>
    public struct Patrol
    {
        public struct PatrolIdle
        {
            public float duration;
        }

        public struct PatrolMove
        {
            public float speed;

            /// <summary>Counts from 1 along its round.</summary>
            public int targetPointNumber;

            /// <summary>Seconds in which it got nowhere.</summary>
            public float stalledTime;
        }

        /// <summary>Something has caught its attention.</summary>
        public struct SearchEnemy
        {
            public Vector3 targetPoint;

            /// <summary>Until it has found out the heroes.</summary>
            public float durationTimer;

            public float duration;

            /// <summary>Whether it goes on searching when it sees nobody.</summary>
            public bool searchWithoutSight;
        }
    }
}

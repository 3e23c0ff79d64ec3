using Engine.Scenes;

namespace Engine.Effects;

/// <summary>The smoke of rockets that have hit, and whatever else outlives its effect. Each scene has one of these, which ends with it.</summary>
sealed class LeftParticles : Effect, ILateFrameUpdate
{
    // As many as a busy fight leaves.
    const int UsualCount = 512;

    readonly ParticleSwarm swarm = new();

    public LeftParticles() => swarm.Reserve(UsualCount);

    /// <summary>Those of the scene of which an object is part, or nothing while that scene ends.</summary>
    public static LeftParticles? Of(SceneObject part)
    {
        var scene = part.Tree!.SceneOf(part);
        return scene.ActiveInHierarchy ? scene.Get<LeftParticles>() ?? scene.Add<LeftParticles>() : null;
    }

    public void Take(ParticleSwarm ending) => swarm.TakeFreeOnes(ending);

    public void OnLateUpdate(float deltaTime)
    {
        swarm.Age(deltaTime);
        if (swarm.Count == 0)
            swarm.CountFrom(swarm.Time); // a float becomes inexact when it counts for hours
    }

    internal override void AddTo(QuadBatch batch) => swarm.AddTo(batch, Matrix4x4.Identity, 1);
}

using Engine.Scenes;

namespace Engine.Effects;

/// <summary>The smoke of rockets that have hit, and whatever else outlives its effect. A scene tree has one of these.</summary>
sealed class LeftParticles : Effect, ILateFrameUpdate
{
    // As many as a busy fight leaves.
    const int UsualCount = 512;

    readonly ParticleSwarm swarm = new();

    public LeftParticles() => swarm.Reserve(UsualCount);

    public static LeftParticles Of(SceneTree tree)
    {
        var found = tree.Track<LeftParticles>();
        return found.Count > 0 ? found[0] : new SceneObject("Left Particles", tree.Root).Add<LeftParticles>();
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

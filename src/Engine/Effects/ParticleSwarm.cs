namespace Engine.Effects;

/// <summary>Living particles, the oldest first, and the clock by which they age.</summary>
sealed class ParticleSwarm
{
    Particle[] particles = new Particle[8];

    public int Count { get; private set; }

    public float Time { get; private set; }

    /// <summary>Makes room now, so that the first time that an effect plays costs no more than the others.</summary>
    public void Reserve(int count)
    {
        if (count > particles.Length)
            Array.Resize(ref particles, count);
    }

    public void Add(in Particle particle)
    {
        if (Count == particles.Length)
            Array.Resize(ref particles, Count * 2);
        particles[Count++] = particle;
    }

    public void Clear() => Count = 0;

    public void Age(float seconds)
    {
        Time += seconds;
        var kept = 0;
        for (var i = 0; i < Count; i++)
            if (Time - particles[i].Born < particles[i].Life)
                particles[kept++] = particles[i];
        Count = kept;
    }

    /// <summary>Counts the time anew from a moment of the past.</summary>
    public void CountFrom(float moment)
    {
        Time -= moment;
        for (var i = 0; i < Count; i++)
            particles[i].Born -= moment;
    }

    /// <summary>Takes over those that fly by themselves.</summary>
    public void TakeFreeOnes(ParticleSwarm other)
    {
        foreach (ref readonly var particle in other.particles.AsSpan(0, other.Count))
            if (!particle.Spray.Follows)
                Add(particle with { Born = particle.Born - other.Time + Time });
    }

    public void AddTo(QuadBatch batch, in Matrix4x4 matrix, float scale)
    {
        foreach (ref readonly var particle in particles.AsSpan(0, Count))
            particle.AddTo(batch, Time - particle.Born, matrix, scale);
    }
}

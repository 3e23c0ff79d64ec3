using Engine.Drawing;
using Engine.Scenes;

namespace Engine.Effects;

/// <summary>Smoke, sparks, fire, light: a set of sprays that play together at the object's place.</summary>
public sealed class Particles : Effect, ILateFrameUpdate
{
    // Effects never change the course of the game, so they have random numbers of their own.
    static readonly Random Chance = new(1);

    // Room for sprays that only Emit feeds, such as the empty cases of a machine gun.
    const int ThrownByHand = 32;

    readonly ParticleSwarm swarm = new();
    float emissionEnd;
    bool isEmitting;
    bool isNew;
    Vector3 lastPosition;

    /// <summary>The kinds of particles.</summary>
    public IReadOnlyList<Spray> Sprays
    {
        get;
        set
        {
            field = value;
            swarm.Reserve(value.Sum(static spray =>
                spray is { Burst: 0, Rate: 0 } ? ThrownByHand : spray.Burst + (int)MathF.Ceiling(spray.Rate * spray.Life.To)));
        }
    } = [];

    /// <summary>Seconds that sprays with a rate go on, and after which a looping effect begins again.</summary>
    public float Duration { get; set; } = 1;

    /// <summary>Whether the effect goes on until it is stopped.</summary>
    public bool Loops { get; set; }

    /// <summary>Whether the effect plays each time its object becomes active.</summary>
    public bool PlaysAtOnce { get; set; } = true;

    /// <summary>Whether slow motion and pauses leave the effect alone.</summary>
    public bool InRealTime { get; set; }

    /// <summary>Colours all sprays that take it; white changes nothing.</summary>
    public Colour Tint { get; set; } = Colour.White;

    /// <summary>A figure or a mesh on whose surface the particles appear, instead of in the rooms of their sprays.</summary>
    public Component? Source { get; set; }

    /// <summary>Whether particles appear or live.</summary>
    public bool IsPlaying => isEmitting || swarm.Count > 0;

    /// <summary>The effect has played and its last particle is gone. Now a pooled object can return.</summary>
    public event Action? Finished;

    /// <summary>Begins the effect. What still lives from the last time goes on.</summary>
    public void Play()
    {
        swarm.CountFrom(swarm.Time);
        (emissionEnd, isEmitting, isNew) = (0, true, true);
        for (var i = 0; i < Sprays.Count; i++)
            emissionEnd = MathF.Max(emissionEnd, Sprays[i].Rate > 0 ? Duration : Sprays[i].Delay);
    }

    /// <summary>Lets no more particles appear. Those that live go on.</summary>
    public void Stop() => isEmitting = false;

    /// <summary>Ends the effect and takes all particles away.</summary>
    public void Clear()
    {
        isEmitting = false;
        swarm.Clear();
    }

    /// <summary>Throws out so many particles of each spray now.</summary>
    public void Emit(int number)
    {
        for (var i = 0; i < Sprays.Count; i++)
            Add(Sprays[i], number);
    }

    /// <inheritdoc/>
    public void OnLateUpdate(float deltaTime)
    {
        if (!IsPlaying)
            return;
        var passed = isNew ? 0 : InRealTime ? Object.Tree!.RealDeltaTime : deltaTime;
        var last = isNew ? -1 : swarm.Time;
        isNew = false;
        swarm.Age(passed);
        if (isEmitting)
            AddDue(last, passed);
        lastPosition = Transform.Position;
        if (!IsPlaying)
            Finished?.Invoke();
    }

    /// <inheritdoc/>
    protected internal override void OnAwake() => LeftParticles.Of(Object); // made with the effect, not in the fight when the first one ends

    /// <inheritdoc/>
    protected internal override void OnEnable()
    {
        lastPosition = Transform.Position;
        if (PlaysAtOnce)
            Play();
    }

    /// <inheritdoc/>
    protected internal override void OnDisable()
    {
        if (swarm.Count > 0)
            LeftParticles.Of(Object)?.Take(swarm);
        Clear();
    }

    internal override void AddTo(QuadBatch batch) => swarm.AddTo(batch, Transform.Matrix, Transform.Scale.X);

    // Adds what should have appeared since a moment. Before the effect's start that moment is below 0.
    void AddDue(float last, float passed)
    {
        var way = lastPosition - Transform.Position;
        for (var i = 0; i < Sprays.Count; i++)
        {
            var spray = Sprays[i];
            if (last < spray.Delay && swarm.Time >= spray.Delay)
                Add(spray, spray.Burst);
            if (spray.Rate <= 0)
                continue;
            // Each appears where the object was when its time came, or fast smoke would come in clumps.
            var end = MathF.Min(swarm.Time, Duration);
            var number = MathF.Floor(MathF.Max(0, last - spray.Delay) * spray.Rate) + 1;
            for (var born = spray.Delay + number / spray.Rate; born <= end; born = spray.Delay + ++number / spray.Rate)
                Add(spray, born, way * ((swarm.Time - born) / passed));
        }
        if (!Loops)
            isEmitting = swarm.Time < emissionEnd;
        else if (Duration > 0 && swarm.Time >= Duration)
        {
            swarm.CountFrom(Duration);
            AddDue(-1, passed);
        }
    }

    void Add(Spray spray, int number)
    {
        for (; number > 0; number--)
            Add(spray, swarm.Time, Vector3.Zero);
    }

    void Add(Spray spray, float born, Vector3 way)
    {
        var particle = Particle.Of(spray, Chance);
        particle.Born = born;
        if (spray.Tinted)
            particle.Tint *= new Vector4(Tint.Rgb, Tint.A / 255f);
        var onSurface = Source == null ? null : Surface.Pick(Source, Chance);
        if (!spray.Follows)
            particle.Leave(Transform.Matrix, Transform.Scale.X, onSurface ?? Transform.Point(particle.Place) + way);
        else if (onSurface is { } place)
            particle.Place = Transform.InversePoint(place);
        swarm.Add(particle);
    }
}

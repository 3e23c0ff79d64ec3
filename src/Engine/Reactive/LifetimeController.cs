namespace Engine.Reactive;

/// <summary>The right to end a lifetime.</summary>
public sealed class LifetimeController : IDisposable
{
    internal LifetimeController(Lifetime lifetime) => Lifetime = lifetime;

    /// <summary>The lifetime that ends with <see cref="Dispose"/>.</summary>
    public Lifetime Lifetime { get; }

    /// <summary>Ends the lifetime and everything that is bound to it.</summary>
    public void Dispose() => Lifetime.End();
}

namespace Engine.Reactive;

/// <summary>Something that ends one day, and with it whatever is bound to it.</summary>
public interface IHasLifetime
{
    /// <summary>How long it lives.</summary>
    Lifetime Lifetime { get; }
}

namespace Engine.Widgets.Animations;

/// <summary>A value that moves by itself. Whatever reads it follows.</summary>
public interface IAnimation<T>
{
    /// <summary>The value in this frame.</summary>
    T Value { get; }
}

namespace Engine.Widgets.Animations;

/// <summary>Leads from one value to another while an animation runs from 0 to 1, and past them where it leaves that range.</summary>
public sealed class Tween(Vector2 begin, Vector2 end, IAnimation<float> progress) : IAnimation<Vector2>
{
    /// <inheritdoc/>
    public Vector2 Value => begin + (end - begin) * progress.Value;
}

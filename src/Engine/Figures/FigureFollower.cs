using Engine.Animation;
using Engine.Scenes;

namespace Engine.Figures;

/// <summary>An object that moves with a figure above it, or moves one of its bones.</summary>
public abstract class FigureFollower : Component
{
    Figure? figure;

    /// <inheritdoc/>
    protected internal override void OnEnable()
    {
        for (var above = Object.Parent; above != null && figure == null; above = above.Parent)
            figure = above.Get<Figure>();
        figure?.Add(this);
    }

    /// <inheritdoc/>
    protected internal override void OnDisable()
    {
        figure?.Remove(this);
        figure = null;
    }

    /// <summary>Sets a bone before the others are drawn.</summary>
    internal virtual void Lead(Figure leader, SkeletonPose pose) { }

    /// <summary>Goes where the figure takes it.</summary>
    internal virtual void Follow(Figure leader) { }
}

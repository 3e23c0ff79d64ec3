namespace Game.ECS.Scripts;

/// <summary>What a bullet knocks out of an object and of all below it: sparks, splinters, dust.</summary>
public sealed class ImpactSurface : Component
{
    /// <summary>Address of the effect. Its +Z points to where the bullet came from.</summary>
    public string effect;

    public static ImpactSurface? Of(SceneObject struck)
    {
        for (var above = struck; above != null; above = above.Parent)
            if (above.TryGet<ImpactSurface>(out var surface))
                return surface;
        return null;
    }
}

namespace Game.ECS.Scripts;

/// What a bullet knocks out of an object and of all below it: sparks, splinters, dust.
public sealed class ImpactSurface : Component
{
    /// Address of the effect. Its +Z points to where the bullet came from.
    public string effect;

    public static ImpactSurface? Of(SceneObject struck)
    {
        for (var above = struck; above != null; above = above.Parent)
            if (above.TryGet<ImpactSurface>(out var surface))
                return surface;
        return null;
    }
}

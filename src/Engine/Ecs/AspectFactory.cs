namespace Engine.Ecs;

/// <summary>Several components of one entity under one name. Its stores are filled in once; then it is made for one entity after the other.</summary>
public interface IAspect
{
    /// <summary>The entity whose components these are.</summary>
    Entity Entity { get; set; }

    /// <summary>Called once for all of its kind, when the stores are there.</summary>
    void OnWorld(World world) { }
}

/// <summary>Makes the aspects of one type.</summary>
public sealed class AspectFactory<T> : AspectFactory where T : struct, IAspect
{
    T pattern;

    /// <inheritdoc/>
    public override IAspect Pattern
    {
        get => pattern;
        set => pattern = (T)value;
    }

    /// <summary>The aspect of an entity.</summary>
    public T Get(Entity entity)
    {
        var aspect = pattern;
        aspect.Entity = entity;
        return aspect;
    }
}

/// <summary>What can be done with an aspect factory whatever its type.</summary>
public abstract class AspectFactory
{
    /// <summary>The aspect of no entity, of which all others are copies. It is read as a copy too.</summary>
    public abstract IAspect Pattern { get; set; }
}

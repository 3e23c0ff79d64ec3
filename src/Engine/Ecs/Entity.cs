namespace Engine.Ecs;

/// <summary>The id of a thing in the world. Its components say what it is.</summary>
/// <remarks>Ids are never used again, so <see cref="World.IsLive"/> always tells whether the entity of an id still exists. The default value is no entity.</remarks>
public readonly record struct Entity(int Index, int Generation)
{
    /// <summary>The id that stands for "no entity" in messages and saved data.</summary>
    public static Entity Invalid => new(-1, -1);
}

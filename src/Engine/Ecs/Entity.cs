namespace Engine.Ecs;

/// <summary>The id of a thing in the world. Its components say what it is.</summary>
/// <remarks>Ids are never used again: who keeps one learns from <see cref="World.IsLive"/> whether its entity still exists. The default value is no entity.</remarks>
public readonly record struct Entity(int Index, int Generation)
{
    /// <summary>The id that stands for "no entity" in messages and saved data.</summary>
    public static Entity Invalid => new(-1, -1);
}

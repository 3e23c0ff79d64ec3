namespace Game.ECS.Components.Buffs;

/// <summary>An effect with parts that appear as its buff gains stacks.</summary>
public struct BuffStackEffectComponent
{
    public List<BuffStackVisual> effects;
}

public sealed class BuffStackEffectProvider : Provider<BuffStackEffectComponent>;

/// <summary>A part that is shown from so many stacks on.</summary>
public sealed class BuffStackVisual
{
    public int stack;
    public SceneObject visual;
}

namespace Game.ECS.Components.Buffs;

/// An effect with parts that appear as its buff gains stacks.
public struct BuffStackEffectComponent
{
    public List<BuffStackVisual> effects;
}

public sealed class BuffStackEffectProvider : Provider<BuffStackEffectComponent>;

/// A part that is shown from so many stacks on.
public sealed class BuffStackVisual
{
    public int stack;
    public SceneObject visual;
}

namespace Game.ECS.Components.Buffs;

/// <summary>On an effect: the buff that it shows.</summary>
public struct BuffEffectComponent
{
    public Entity buffEntity;
}

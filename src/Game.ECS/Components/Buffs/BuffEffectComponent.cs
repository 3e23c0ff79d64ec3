namespace Game.ECS.Components.Buffs;

/// On an effect: the buff that it shows.
public struct BuffEffectComponent
{
    public Entity buffEntity;
}

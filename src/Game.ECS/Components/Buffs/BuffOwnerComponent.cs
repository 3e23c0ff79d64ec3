namespace Game.ECS.Components.Buffs;

/// A hero or an enemy that has had a buff in this battle.
public struct BuffOwnerComponent
{
    /// The entities of the buffs that act now, by key.
    public Dictionary<string, Entity> appliedBuffs;
}

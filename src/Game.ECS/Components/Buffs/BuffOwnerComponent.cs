namespace Game.ECS.Components.Buffs;

/// <summary>A hero or an enemy that has had a buff in this battle.</summary>
public struct BuffOwnerComponent
{
    /// <summary>The entities of the buffs that act now, by key.</summary>
    public Dictionary<string, Entity> appliedBuffs;
}

namespace Game.ECS.Components.Abilities;

/// <summary>On a unit that exists only while an ability is cast. Whoever brings it down interrupts the cast.</summary>
public struct AbilityCastUnitComponent
{
    public Entity abilityEntity;
}

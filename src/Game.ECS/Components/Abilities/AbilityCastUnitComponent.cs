namespace Game.ECS.Components.Abilities;

/// <summary>On a unit that exists only while an ability is cast. Killing it interrupts the cast.</summary>
public struct AbilityCastUnitComponent
{
    public Entity abilityEntity;
}

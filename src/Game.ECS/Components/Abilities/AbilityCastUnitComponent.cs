namespace Game.ECS.Components.Abilities;

/// On a unit that exists only while an ability is cast. Whoever brings it down interrupts the cast.
public struct AbilityCastUnitComponent
{
    public Entity abilityEntity;
}

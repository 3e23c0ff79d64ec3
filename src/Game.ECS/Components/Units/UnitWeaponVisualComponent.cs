namespace Game.ECS.Components.Units;

public struct UnitWeaponVisualComponent
{
    /// <summary>Warns the player while the unit takes aim.</summary>
    public SceneObject firingVisual;
}

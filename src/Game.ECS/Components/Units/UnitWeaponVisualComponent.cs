namespace Game.ECS.Components.Units;

public struct UnitWeaponVisualComponent
{
    /// Warns the player while the unit takes aim.
    public SceneObject firingVisual;
}

namespace Game.ECS.Components.Heroes;

public struct HeroAimFromInputComponent
{
    /// Where the hero aims in the picture of the aim camera: in units from the lower left corner of the portrait column, whatever the window's size.
    public Vector3 screenPosition;

    /// Seconds since the player's hand last moved it.
    public float restTime;
}

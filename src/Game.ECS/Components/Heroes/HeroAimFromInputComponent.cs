namespace Game.ECS.Components.Heroes;

public struct HeroAimFromInputComponent
{
    /// <summary>Where the hero aims in the picture of the aim camera: in units from the lower left corner of the portrait column, whatever the window's size.</summary>
    public Vector3 screenPosition;

    /// <summary>Seconds since the player's hand last moved it.</summary>
    public float restTime;
}

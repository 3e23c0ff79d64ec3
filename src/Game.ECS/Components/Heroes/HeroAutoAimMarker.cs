namespace Game.ECS.Components.Heroes;

/// <summary>The hero finds targets and fires without the player.</summary>
public struct HeroAutoAimMarker
{
    /// <summary>Seconds for which the player's hand keeps the aim all the same.</summary>
    public float inputBlockCooldown;
}

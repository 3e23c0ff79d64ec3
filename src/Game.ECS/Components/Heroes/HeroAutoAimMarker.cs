namespace Game.ECS.Components.Heroes;

/// The hero finds targets and fires without the player.
public struct HeroAutoAimMarker
{
    /// Seconds for which the player's hand keeps the aim all the same.
    public float inputBlockCooldown;
}

namespace Game.ECS.Components.Units;

public static class Opponents
{
    /// <summary>Whom the game may aim at by itself, be it for a hero, an ability or a bounce. Only the player's own shots can hit a civilian.</summary>
    public static FilterBuilder Opponent(this FilterBuilder filter) => filter.With<UnitComponent>().Without<UnitCivilianMarker>();

    public static FilterBuilder LivingOpponent(this FilterBuilder filter) => filter.Opponent().Without<UnitDeadMarker>();
}

/*
 * Polls on each update and runs the refresh, then the marking, when the feature is unlocked and
 * the cooldown is over.
 */
using Game.Domain.Locations;
using Game.Domain.SpecialOrders;

namespace Game.ECS.Systems.Locations;

/// <summary>Calls for new special orders once a day.</summary>
public sealed class RefreshSpecialOrdersSystem : SystemBase
{
    const int BOSS_AMOUNT = 3;

    [Inject] readonly SpecialOrdersModel specialOrders;

    public override void OnUpdate(float deltaTime)
    {
        // The first order's cooldown stands for the whole list. A null or empty list ends here
        // too.
        if (!specialOrders.IsFeatureUnlocked || specialOrders.Values is not [var first, ..] || first.RefreshCooldown > TimeSpan.Zero)
            return;
        World.Execute(new RefreshSpecialOrdersCommand());
        World.Execute(new MarkSpecialOrdersAvailableForSelectionCommand(BOSS_AMOUNT));
    }
}

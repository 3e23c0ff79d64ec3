/*
 * Ends a buff flagged CancelOnReload when one of the current out-of-ammo events names the buff's
 * target; the base class asks Ends and publishes the cancel request.
 */
using Game.ECS.Components.Buffs;
using Game.ECS.Events.Weapons;

namespace Game.ECS.Systems.Buffs;

/// <summary>Some buffs last until the magazine is empty.</summary>
public sealed class BuffCancelOnReloadSystem : BuffCancelSystem
{
    [Inject] readonly EventChannel<WeaponOutOfAmmoEvent> outOfAmmoEvents;

    protected override bool Ends(in BuffComponent buff)
    {
        if (buff.model.CancelOnReload)
            foreach (ref readonly var emptied in outOfAmmoEvents.Current)
                if (emptied.WeaponId == buff.targetEntity)
                    return true;
        return false;
    }
}

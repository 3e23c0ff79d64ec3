/*
 * Tells the base class to end a buff flagged CancelOnShot when one of the current shot events
 * comes from the entity that carries the buff.
 */
using Game.ECS.Components.Buffs;
using Game.ECS.Events.Weapons;

namespace Game.ECS.Systems.Buffs;

/// <summary>Some buffs are good for one shot.</summary>
public sealed class BuffCancelOnShootSystem : BuffCancelSystem
{
    [Inject] readonly EventChannel<WeaponShotEvent> shotEvents;

    protected override bool Ends(in BuffComponent buff)
    {
        if (buff.model.CancelOnShot)
            foreach (ref readonly var shot in shotEvents.Current)
                if (shot.WeaponEntityId == buff.targetEntity)
                    return true;
        return false;
    }
}

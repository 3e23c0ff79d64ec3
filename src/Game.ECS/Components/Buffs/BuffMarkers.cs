using Game.Domain.Buffs;

namespace Game.ECS.Components.Buffs;

/// The buff acts no more. Its entity stays for one more frame, so that events about it find it.
public struct BuffCanceledMarker;

/// The buff shows on the body or the weapon of whoever has it.
public struct BuffEffectMarker;

/// A buff adds up the damage that this hero takes.
public struct BuffCollectDamageMarker
{
    public AliveBuffModel collectDamageBuff;
}

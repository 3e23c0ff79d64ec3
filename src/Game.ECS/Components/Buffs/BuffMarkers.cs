using Game.Domain.Buffs;

namespace Game.ECS.Components.Buffs;

/// <summary>The buff acts no more. Its entity stays for one more frame, so that events about it find it.</summary>
public struct BuffCanceledMarker;

/// <summary>The buff shows on the body or the weapon of whoever has it.</summary>
public struct BuffEffectMarker;

/// <summary>A buff adds up the damage that this hero takes.</summary>
public struct BuffCollectDamageMarker
{
    public AliveBuffModel collectDamageBuff;
}

using Velmora.DropSystem;

namespace Game.Domain.Summons;

/// <summary>What a summon brought, as the screens show it.</summary>
public readonly record struct SummonDropInfo(string? ItemKey, bool IsWishlisted, bool IsRare, Drop Drop)
{
    public static SummonDropInfo None => default;
}

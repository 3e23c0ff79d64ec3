using Velmora.DropSystem;

namespace Game.Domain.Summons;

/// What a summon brought, as the screens show it.
public readonly record struct SummonDropInfo(string? ItemKey, bool IsWishlisted, bool IsRare, Drop Drop)
{
    public static SummonDropInfo None => default;
}

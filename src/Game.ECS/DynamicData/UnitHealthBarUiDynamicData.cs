/*
 * Carries the unit behind a health bar; Unit holds null until a model is set.
 */
using Engine.Reactive;
using Game.Domain.Units;

namespace Game.ECS.DynamicData;

public sealed class UnitHealthBarUiDynamicData(Lifetime lifetime) : WorldUiDynamicData
{
    public Atom<AliveUnitModel> Unit { get; } = new(null!, lifetime);

    /// <summary>From the camera.</summary>
    public float Distance { get; set; }
}

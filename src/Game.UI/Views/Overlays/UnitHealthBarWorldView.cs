/*
 * Puts a health bar over a world point and takes its scale, equal on both axes, from the state on
 * activation.
 */
using System.Numerics;

namespace Game.UI.Views.Overlays;

public interface IUnitHealthBarWorldState : IHealthBarWorldState
{
    float Scale { get; }
}

public sealed class UnitHealthBarWorldView : HealthBarWorldView<IUnitHealthBarWorldState>
{
    protected override void Activate()
    {
        base.Activate();
        Element.Scale = new Vector2(State.Scale);
    }
}

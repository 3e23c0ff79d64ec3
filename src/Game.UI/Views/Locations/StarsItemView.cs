using System.Numerics;
using Engine.Canvas;

namespace Game.UI.Views.Locations;

public interface IStarsItemState
{
    /// <summary>The room for the stars. It decides how many are seen.</summary>
    Vector2 SizeDelta { get; }

    /// <summary>The band of tiers, which gives the colour.</summary>
    string TierIndex { get; }

    bool WithTransparency { get; }
}

/// <summary>Nothing in this game uses it. A row of stars, coloured by tier.</summary>
public sealed class StarsItemView : AutoView<IStarsItemState>
{
    [ViewPart] readonly Element rt;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("tier_index", () => State.TierIndex, "0"),
        this.Variable("with_transparency", () => State.WithTransparency),
    ];

    protected override void Activate()
    {
        base.Activate();
        (rt.Width, rt.Height) = (State.SizeDelta.X, State.SizeDelta.Y);
    }
}

using System.Numerics;
using Engine.Canvas;
using Velmora.Numerics;

namespace Game.UI.Views.Currencies;

public interface ICurrencyCostState
{
    string CurrencyKey { get; }

    /// <summary>What the player has.</summary>
    BigDouble CurrentValue { get; }

    BigDouble CostValue { get; }

    /// <summary>How wide the view wants to be. The view tells it, and the state takes as much room.</summary>
    float PreferredWidth { get; set; }
}

/// <summary>As wide as what it shows, but never narrower than its file says.</summary>
public sealed class CurrencyCostView : AutoView<ICurrencyCostState>, ICanvasUpdate
{
    // More than any text needs.
    static readonly Vector2 AllRoom = new(10_000);

    [ViewPart] readonly Element content;
    float initialSize;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("currency_key", () => State.CurrencyKey, "Boosters"),
        this.Variable("current_amount", () => State.CurrentValue, 9991),
        this.Variable("cost_amount", () => State.CostValue, 9991),
    ];

    public void Update(float seconds)
    {
        if (HasState)
            State.PreferredWidth = MathF.Max(initialSize, content.Measure(AllRoom).X);
    }

    protected override void OnAdded() => initialSize = Element.Width.Units;
}

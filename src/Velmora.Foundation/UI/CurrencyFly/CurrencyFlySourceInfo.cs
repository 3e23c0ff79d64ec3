using System.Numerics;
using Engine.Canvas;

namespace Velmora.UI.CurrencyFly;

/// <summary>Where on the canvas a flight begins, and how large the currency is there.</summary>
public readonly record struct CurrencyFlySourceInfo(Vector2 Position, Vector2 Size)
{
    internal static CurrencyFlySourceInfo Of(Element source) => new(Vector2.Transform(source.Frame.Size / 2, source.ToCanvas), source.Frame.Size);
}

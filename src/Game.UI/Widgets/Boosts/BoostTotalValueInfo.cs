using Velmora.Numerics;

namespace Game.UI.Widgets.Boosts;

/// <summary>A value whose parts are explained. The output type says whether it reads as a share.</summary>
public readonly record struct BoostTotalValueInfo(string StatKey, BigDouble StatValue, string OutputType);

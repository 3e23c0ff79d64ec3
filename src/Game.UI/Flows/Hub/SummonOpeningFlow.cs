namespace Game.UI.Flows.Hub;

/// Opens all packs that the player has bought, up to ten at a time.
public readonly record struct SummonOpeningFlow : IFlow;

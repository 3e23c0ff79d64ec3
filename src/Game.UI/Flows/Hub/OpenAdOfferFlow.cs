namespace Game.UI.Flows.Hub;

/// Shows an advertisement and gives the player what was offered for it. The callback comes after any attempt, watched or not.
public readonly record struct OpenAdOfferFlow(string OfferKey, Action? Callback = null) : IFlow;

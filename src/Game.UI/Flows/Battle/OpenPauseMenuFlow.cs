using Velmora;

namespace Game.UI.Flows.Battle;

/// Stops the battle. Closing the menu lets it go on.
public readonly record struct OpenPauseMenuFlow : IFlow;

using Velmora;

namespace Game.UI.Flows.Battle;

/// Hands the player's control over to another hero of the squad.
public readonly record struct SelectHeroFlow(string HeroGuid) : IFlow;

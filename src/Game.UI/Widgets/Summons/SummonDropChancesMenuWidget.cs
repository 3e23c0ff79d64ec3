namespace Game.UI.Widgets.Summons;

/// What a summon can bring, and how often.
public sealed class SummonDropChancesMenuWidget : StatefulWidget;

using Engine.Widgets;

namespace Game.UI.Widgets.Hud;

/// All that lies over a battle.
public sealed class MainMenuContainerWidget : StatefulWidget;

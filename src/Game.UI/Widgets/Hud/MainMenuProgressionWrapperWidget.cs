/*
 * Picks the widget by the scene type of the current location, so that each kind of battle has its
 * own state and view. Scene types without a case of their own get the mission's widget. A location
 * must be set before this is built.
 */
using Game.Domain.Definitions;
using Game.Domain.Locations;

namespace Game.UI.Widgets.Hud;

/// <summary>How far the battle has come. What that means depends on its kind.</summary>
public sealed class MainMenuProgressionWrapperWidget : StatefulWidget;

sealed class MainMenuProgressionWrapperState : HigherOrderState<MainMenuProgressionWrapperWidget>
{
    [Inject] readonly LocationsModel locations;

    protected override Widget Build(BuildContext context) => locations.Current!.SceneType switch
    {
        SceneType.Tower => new MainMenuTowerProgressionWidget(),
        SceneType.SpecialOrders => new MainMenuSpecialOrderProgressionWidget(),
        SceneType.StealthPuzzle => new MainMenuStealthPuzzleProgressionWidget(),
        _ => new MainMenuMissionProgressionWidget(),
    };
}

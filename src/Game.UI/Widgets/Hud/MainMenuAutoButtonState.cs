using Engine.Ecs;
using Game.Domain.Locations;
using Game.Domain.Tutorials;
using Game.UI.Views.Hud;
using Velmora.GameProperties;

namespace Game.UI.Widgets.Hud;

/// <summary>A switch that leaves a part of the fight to the squad. It is there from the mission on whose tutorial introduces it,
/// but not while a hero hides: then every shot is the player's own.</summary>
abstract class MainMenuAutoButtonState<TWidget>(BoolGamePropertyName property) : ViewState<TWidget>, IMainMenuAutoButtonState where TWidget : Widget
{
    [Inject] protected readonly LocationsModel locations;
    [Inject] protected readonly TutorialsModel tutorials;
    [Inject] protected readonly World world;
    [Inject] protected readonly GamePropertiesModel properties;

    public bool Enabled => properties.Get(property);

    public bool Visible => (Tutorial.IsCompletedOrActive || Tutorial.FinishedAtLocation) && locations.Current is not { BeginsUnnoticed: true, AlarmRaised: false };

    public bool IsJustUnlocked => Tutorial.IsActive;

    protected abstract TutorialModel Tutorial { get; }

    public virtual void Toggle() => world.Execute(new SetBoolGamePropertyCommand(property, !Enabled));
}

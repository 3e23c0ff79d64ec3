using Engine.Widgets.Routes;
using Game.Domain.Heroes;
using Game.Domain.Locations;
using Game.Domain.Units;
using Game.UI.Views.Missions;
using Velmora.GameProperties;
using Velmora.Sounds;

namespace Game.UI.Widgets.Missions;

/// <summary>Tells that a mission is lost, and by what, while the street can still be seen.</summary>
public sealed class MissionFailedScreenWidget : StatefulWidget
{
    public Action? OnClose { get; init; }
}

sealed class MissionFailedScreenState : ViewState<MissionFailedScreenWidget>, IMissionFailedScreen, ICloseable
{
    const string Squad = "Squad";

    [Inject] readonly GamePropertiesModel properties;
    [Inject] readonly LocationsModel locations;
    [Inject] readonly AliveUnitsModel units;
    [Inject] readonly HeroesModel heroes;

    public override WidgetViewReference View => UiConstants.Views.Gameplay.MissionFailedScreen;

    public string Reason => locations.Current switch
    {
        { IsStealth: true } => "Alarm",
        { IsStealthPuzzle: true } => units.IsCivilianDead ? "Civilian" : "Escape",
        _ => Squad,
    };

    public string Advice => Reason switch
    {
        not Squad => Reason,
        _ when heroes.SessionTeamPowerRating < locations.Current!.LevelPower && heroes.AreWeakestToBeTrained => "Squad_Weakest",
        // With automatic fire nobody ducks when the button is let go.
        _ when properties.Get(GameProperties.Booleans.PlayerAutoAim) => "Squad_AutoAim",
        _ when properties.Get(GameProperties.Booleans.PlayerAutoCast) => "Squad_AutoCast",
        _ => Squad,
    };

    public void Close() => Widget.OnClose?.Invoke();

    protected override void InitState() => InterfaceSounds.Play("defeat");
}

using Engine.Ecs;
using Game.Domain.Locations;
using Game.Domain.SpecialOrders;
using Game.Domain.Units;
using Game.ECS.Events.Units;
using Game.UI.Views.Hud;

namespace Game.UI.Widgets.Hud;

/// <summary>How often the boss of a special order was beaten, five levels at a time, and how long the fight still lasts.</summary>
public sealed class MainMenuSpecialOrderProgressionWidget : StatefulWidget;

sealed class MainMenuSpecialOrderProgressionState : ViewState<MainMenuSpecialOrderProgressionWidget>, IMainMenuSpecialOrderProgressionState
{
    const int LEVEL_THRESHOLD = 5;

    [Inject] readonly LocationsModel locations;
    [Inject] readonly SpecialOrdersModel specialOrders;
    [Inject] readonly AliveUnitsModel aliveUnits;
    [Inject] readonly EventChannel<UnitRevivedEvent> unitRevivedEvent;

    public override WidgetViewReference View => UiConstants.Views.MainMenu.SpecialOrderProgression;

    public float Ratio => (Index + DamageDone) / LEVEL_THRESHOLD;

    public int BeatenLevels => Index + (int)DamageDone;

    public int Timer => Location.SecondsLeft;

    public bool ShowState => Location is { IsSpecialOrder: true, ShowTimer: true };

    public int FirstLvl => Location.ReachedLevelNumber - Index + 1;

    public Action? OnSyncLevels { get; set; }

    LocationModel Location => locations.Current!;

    // The place of the level in its group.
    int Index => Location.ReachedLevelNumber % LEVEL_THRESHOLD;

    // Null before the boss has come, and after the battle.
    AliveUnitModel? RaidBoss =>
        aliveUnits.TryFind(specialOrders.Current?.BossKey, static (key, unit) => unit.Key == key && !unit.IsDisposed, out var boss) ? boss : null;

    float DamageDone => RaidBoss is { } boss && boss.MaxHealth > 0 ? 1 - (boss.CurrentHealth / boss.MaxHealth).ToFloatUnsafe() : 0;

    protected override void InitState() => unitRevivedEvent.Subscribe(StateLifetime, ShowNextLevels);

    void ShowNextLevels(ReadOnlySpan<UnitRevivedEvent> events)
    {
        foreach (var revived in events)
            if (revived.UnitGuid == RaidBoss?.Guid && Index == 0)
                OnSyncLevels?.Invoke();
    }
}

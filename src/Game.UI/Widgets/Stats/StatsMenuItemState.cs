/*
 * Holds what the stat cards of heroes and weapons have in common. A subclass supplies the
 * parameter, the boost collection and the output type; the key, the value and the details are
 * worked out from them at each read.
 */
using Engine.Ecs;
using Game.Domain.Heroes;
using Game.UI.Flows.Heroes;
using Game.UI.Views.Stats;
using Game.UI.Widgets.Boosts;
using Velmora.Boosts;
using Velmora.Numerics;

namespace Game.UI.Widgets.Stats;

/// <summary>A number of a hero or of their weapon. A tap tells what it is made of.</summary>
abstract class StatsMenuItemState<TWidget, TParameter> : ViewState<TWidget>, IStatsMenuItemState
    where TWidget : Widget
    where TParameter : struct, Enum
{
    [Inject] protected readonly HeroesModel heroes;
    [Inject] protected readonly World world;

    public override WidgetViewReference View => UiConstants.Views.Stats.StatsMenuItemView;

    public abstract string StatOutputType { get; }

    public string StatKey => Parameter.ToString();

    public BigDouble StatValue => Boosts.GetValue(Parameter);

    protected abstract TParameter Parameter { get; }

    protected abstract BoostCollection<TParameter> Boosts { get; }

    /// <summary>
    /// The first argument is the enum member's name behind STAT_, so renaming a member changes that
    /// key too.
    /// </summary>
    public void ShowDetails() => world.InitiateFlow(new OpenBoostDetailsMenuFlow(
        "STAT_" + StatKey, new BoostTotalValueInfo(StatKey, StatValue, StatOutputType), Boosts.CreateDetails(Parameter)));
}

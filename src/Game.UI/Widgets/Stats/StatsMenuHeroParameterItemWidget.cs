/*
 * Supplies the hero's side of StatsMenuItemState: the parameter comes from the widget and the
 * boosts from the hero found by guid. The base class derives the key, the value and the details
 * from these.
 */
using Game.Domain.Boosts;
using Velmora.Boosts;

namespace Game.UI.Widgets.Stats;

public sealed class StatsMenuHeroParameterItemWidget(string heroGuid, HeroParameter heroParameter) : StatefulWidget
{
    public string HeroGuid => heroGuid;

    public HeroParameter HeroParameter => heroParameter;
}

sealed class StatsMenuHeroParameterItemState : StatsMenuItemState<StatsMenuHeroParameterItemWidget, HeroParameter>
{
    public override string StatOutputType => StatNumbers.GetOutputType(Parameter).ToString();

    protected override HeroParameter Parameter => Widget.HeroParameter;

    protected override BoostCollection<HeroParameter> Boosts => heroes.GetByGuid(Widget.HeroGuid).Boosts;
}

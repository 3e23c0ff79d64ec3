/*
 * Builds a scrolling grid of a hero's boosted numbers, first those of the hero, then those of the
 * weapon in the hero's hands. Boosted picks the parameters out of each boost collection, and Build
 * makes one card for each and closes the grid with blank cells. A card gets just the hero's guid
 * and the parameter, not the value.
 */
using Engine.Widgets.Layout;
using Game.Domain.Heroes;
using Velmora.Boosts;
using Velmora.GameProperties;

namespace Game.UI.Widgets.Stats;

/// <summary>Every number of a hero and their weapon on which something acts.</summary>
public sealed class HeroStatsWidget(string heroGuid) : StatefulWidget
{
    public const float EMPTY_CONTAINER_WIDTH = 441;
    public const float EMPTY_CONTAINER_HEIGHT = 164;

    public string HeroGuid => heroGuid;

    public static IEnumerable<Widget> BuildEmptyElements(int amount) => Spacer.Repeat(amount, EMPTY_CONTAINER_WIDTH, EMPTY_CONTAINER_HEIGHT);
}

sealed class HeroStatsState : HigherOrderState<HeroStatsWidget>
{
    const int PerLine = 2;
    /// <summary>
    /// With two cells per line, four blanks after 6 cards make two empty lines; after 5 cards the
    /// first blank fills up the last line.
    /// </summary>
    const int EmptyAtEnd = 4;
    const float Gap = 14;

    [Inject] readonly HeroesModel heroes;
    [Inject] readonly GamePropertiesModel gameProperties;

    protected override Widget Build(BuildContext context)
    {
        var hero = heroes.GetByGuid(Widget.HeroGuid);
        return new ScrollGridFlow(
        [
            .. Boosted(hero.Boosts).Select(parameter => new StatsMenuHeroParameterItemWidget(hero.Guid, parameter) { Key = Key.Of(parameter) }),
            .. Boosted(hero.Weapon.Boosts).Select(parameter => new StatsMenuWeaponParameterItemWidget(hero.Guid, parameter) { Key = Key.Of(parameter) }),
            .. HeroStatsWidget.BuildEmptyElements(EmptyAtEnd),
        ])
        {
            MaxAcross = PerLine,
            Gap = Gap,
            LineGap = Gap,
            ScrollBar = UiConstants.Views.VerticalScrollGridFlowScrollbarBlack,
        };
    }

    /// <summary>
    /// Goes through the parameters in the order of their enum values. One without a boost is left
    /// out whatever its value; one with a boost but a value of zero or less needs ShotZeroStats.
    /// </summary>
    IEnumerable<TParameter> Boosted<TParameter>(BoostCollection<TParameter> boosts) where TParameter : struct, Enum =>
        from parameter in Enum.GetValues<TParameter>()
        where boosts.HasAnyBoost(parameter) && (boosts.GetValue(parameter) > 0 || gameProperties.Get(GameProperties.Booleans.ShotZeroStats))
        select parameter;
}

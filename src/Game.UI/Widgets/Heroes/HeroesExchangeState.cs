using System.Numerics;
using Engine.Canvas;
using Engine.Ecs;
using Engine.Widgets.Layout;
using Game.Domain.Heroes;
using Game.UI.Scripts;

namespace Game.UI.Widgets.Heroes;

/// <summary>A screen on which heroes change places: those who have one stand in a panel, all others in a grid.</summary>
abstract class HeroesExchangeState<TWidget> : ViewState<TWidget> where TWidget : Widget
{
    [Inject] protected readonly HeroesModel heroes;
    [Inject] protected readonly World world;

    protected HeroesExchangeState() => HeroesCollectionState = CreateChild(BuildHeroesCollection);

    /// <summary>Where the cards of the grid are.</summary>
    public IViewPositionRegistry HeroItemViewPositionRegistry { get; } = new ViewPositionRegistry();

    public IState HeroesCollectionState { get; }

    /// <summary>Where cards fly now, by their heroes.</summary>
    protected abstract Dictionary<string, Vector2> Targets { get; }

    /// <summary>Whether a hero of the player stands in the grid.</summary>
    protected abstract bool IsOffered(HeroModel hero);

    protected abstract Widget BuildGrid(IReadOnlyCollection<Widget> cards);

    protected abstract Widget BuildHero(HeroModel hero);

    // The order of now is kept while heroes come and go.
    protected override void InitState()
    {
        for (var i = 0; i < heroes.UnlockedValues.Length; i++)
            heroes.UnlockedValues[i].ViewOrder = i;
    }

    protected override void Dispose()
    {
        world.Execute(new UnmarkAllReplaceHeroesCommand());
        Targets.Clear();
    }

    ScrollGridFlow BuildHeroesCollection()
    {
        var offered = heroes.UnlockedValues.Where(IsOffered).OrderBy(static hero => hero.ViewOrder);
        return new ScrollGridFlow([BuildGrid([.. offered.Select(BuildHero)]), .. HeroItemWidget.BuildPaddingRow(1)])
        {
            Align = Alignment.Centre,
            ScrollBar = UiConstants.Views.VerticalScrollGridFlowScrollbarWhite,
        };
    }
}

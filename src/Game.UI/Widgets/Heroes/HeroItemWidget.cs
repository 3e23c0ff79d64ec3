using Engine.Widgets.Layout;
using Game.Domain.Heroes;
using Game.UI.Scripts;
using Game.UI.Views.Heroes;
using Velmora.Numerics;

namespace Game.UI.Widgets.Heroes;

/// The card of a hero.
public sealed class HeroItemWidget(string heroGuid) : StatefulWidget
{
    public const float EMPTY_CONTAINER_WIDTH = 245;
    public const float EMPTY_CONTAINER_HEIGHT = 360;

    public string HeroGuid => heroGuid;

    /// Where the card tells its place on the canvas, for cards that fly there.
    public IViewPositionRegistry? HeroItemRT { get; init; }

    public Action? OnSelect { get; init; }

    public bool HideNotify { get; init; }

    public bool HideLvl { get; init; }

    /// Shows the hero as he will be after the upgrade that the player is looking at.
    public bool UsePreview { get; init; }

    public bool Active { get; init; } = true;

    public WidgetViewReference ViewReference { get; init; } = UiConstants.Views.Heroes.HeroItem;

    /// Empty cells that end a list of cards.
    public static IEnumerable<Widget> BuildPaddingRow(int row) =>
        Enumerable.Range(0, Math.Max(0, row)).Select(static _ => new Container { Width = EMPTY_CONTAINER_WIDTH, Height = EMPTY_CONTAINER_HEIGHT });
}

sealed class HeroItemState : ViewState<HeroItemWidget>, IHeroItemState
{
    [Inject] readonly HeroesModel heroes;

    public override WidgetViewReference View => Widget.ViewReference;

    public string HeroKey => Hero.Key;

    public string Role => Hero.Role.ToString();

    public string WeaponType => Hero.WeaponType.ToString();

    public string Rarity => Hero.Rarity.ToString();

    public BigDouble Lvl => Hero.Lvl;

    public int Tier => Hero.Tier;

    HeroModel Hero => heroes.GetByGuid(Widget.HeroGuid);
}

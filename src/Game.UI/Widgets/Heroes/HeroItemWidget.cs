using Engine.Widgets.Layout;
using Game.Domain.Bursts;
using Game.Domain.Heroes;
using Game.Domain.Teams;
using Game.UI.Scripts;
using Game.UI.Views.Heroes;
using Velmora.Numerics;

namespace Game.UI.Widgets.Heroes;

/// <summary>The card of a hero.</summary>
public sealed class HeroItemWidget(string heroGuid) : StatefulWidget
{
    public const float EMPTY_CONTAINER_WIDTH = 245;
    public const float EMPTY_CONTAINER_HEIGHT = 360;

    /// <summary>Between two cards in a row. Five fill the screen.</summary>
    public const float GAP = 14;

    public string HeroGuid => heroGuid;

    /// <summary>Where the card tells its place on the canvas, for cards that fly there.</summary>
    public IViewPositionRegistry? HeroItemRT { get; init; }

    /// <summary>The team in which the hero may change places, if that is not the squad.</summary>
    public string? TeamKey { get; init; }

    public Action? OnSelect { get; init; }

    public bool HideNotify { get; init; }

    public bool HideLvl { get; init; }

    /// <summary>Shows the hero as they will be after the upgrade that the player is looking at.</summary>
    public bool UsePreview { get; init; }

    public bool Active { get; init; } = true;

    public WidgetViewReference ViewReference { get; init; } = UiConstants.Views.Heroes.HeroItem;

    /// <summary>A card that a tap picks, to change places with another one. It has no key, so that the view stays in its place and shows the next hero.</summary>
    public static HeroItemWidget ForExchange(string heroGuid, IViewPositionRegistry positions, Action<string> onPick, string? teamKey = null) => new(heroGuid)
    {
        HeroItemRT = positions,
        TeamKey = teamKey,
        HideNotify = true,
        ViewReference = UiConstants.Views.Heroes.HeroItemReplace,
        OnSelect = () => onPick(heroGuid),
    };

    /// <summary>Empty cells that end a list of cards.</summary>
    public static IEnumerable<Widget> BuildPaddingRow(int row) => Spacer.Repeat(row, EMPTY_CONTAINER_WIDTH, EMPTY_CONTAINER_HEIGHT);
}

sealed class HeroItemState : ViewState<HeroItemWidget>, IHeroItemState
{
    [Inject] readonly HeroesModel heroes;
    [Inject] readonly TeamsModel teams;
    [Inject] readonly BurstsModel bursts;

    public override WidgetViewReference View => Widget.ViewReference;

    public string HeroKey => Hero.Key;

    public string HeroGuid => Widget.HeroGuid;

    public string Role => Hero.Role.ToString();

    public string WeaponType => Hero.WeaponType.ToString();

    public string Rarity => (UsePreview ? Hero.PreviewRarity : Hero.Rarity).ToString();

    public BigDouble Lvl => UsePreview ? Hero.PreviewLvl : Hero.Lvl;

    public int Tier => UsePreview ? Hero.PreviewTier : Hero.Tier;

    public bool CanSelect => true;

    public bool Active => Widget.Active;

    public bool Notify => !Widget.HideNotify && Hero.IsTrainingAvailable;

    public bool NotifyBurst => !Widget.HideNotify && bursts.IsUpgradeDueTo(Hero);

    public bool HideLvl => Widget.HideLvl;

    public bool UsePreview => Widget.UsePreview;

    public bool ToggleShake => !ToggleSelect && IsOtherHeroReplacing;

    public bool ToggleSelect => Hero.IsTeamReplaceMarked || Hero.IsWishListReplaceMarked;

    public IViewPositionRegistry? HeroItemViewPositionRegistry => Widget.HeroItemRT;

    HeroModel Hero => heroes.GetByGuid(Widget.HeroGuid);

    // One of the two who change places must have a place.
    bool IsOtherHeroReplacing => heroes.Values.Any(other =>
        other.IsTeamReplaceMarked && (IsInTeam(other) || IsInTeam(Hero)) || other.IsWishListReplaceMarked && (other.IsWishlisted || Hero.IsWishlisted));

    public void Select() => Widget.OnSelect?.Invoke();

    bool IsInTeam(HeroModel hero) => Widget.TeamKey is { } team ? teams.Get(team).IsInTeam(hero.Guid) : hero.InSquad;
}

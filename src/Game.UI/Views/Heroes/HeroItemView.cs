/*
 * Shows one hero card and, where the card can change places, steers its flight. The bindings pass
 * the state's values on by name and send the select event to Select. Apart from them, Update looks
 * the hero up by guid in two static target tables, lifts the card and moves the pivot when it
 * finds a target, and reports the card's place to the state's registry. Activate clears any shift
 * or scale that is left on the card.
 */
using System.Numerics;
using Engine.Canvas;
using Game.Domain.Definitions;
using Game.Domain.Heroes;
using Game.UI.Scripts;
using Game.UI.Widgets.Summons;
using Game.UI.Widgets.Teams;
using Velmora.Numerics;

namespace Game.UI.Views.Heroes;

public interface IHeroItemState
{
    string HeroKey { get; }

    string HeroGuid { get; }

    string Role { get; }

    string WeaponType { get; }

    string Rarity { get; }

    BigDouble Lvl { get; }

    bool CanSelect { get; }

    bool Active { get; }

    bool Notify { get; }

    bool NotifyBurst { get; }

    bool HideLvl { get; }

    bool UsePreview { get; }

    bool ToggleShake { get; }

    bool ToggleSelect { get; }

    int Tier { get; }

    /// <summary>
    /// May be null; Update then skips the report and still moves the pivot.
    /// </summary>
    IViewPositionRegistry? HeroItemViewPositionRegistry { get; }

    void Select();
}

public sealed class HeroItemView : AutoView<IHeroItemState>, ICanvasUpdate
{
    // Only cards that change places have these parts: the card that flies, and the point that it flies to.
    [ViewPart] readonly Element? card;
    [ViewPart] readonly Element? pivot;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("hero_key", () => State.HeroKey, "HeroAssaultJohn"),
        this.Variable("hero_guid", () => State.HeroGuid, ""),
        this.Variable("role", () => State.Role, HeroRole.Damage),
        this.Variable("rarity", () => State.Rarity, HeroRarity.Rare),
        this.Variable("lvl", () => State.Lvl, 1),
        this.Variable("tier", () => State.Tier, 3),
        this.Variable("can_select", () => State.CanSelect, true),
        this.Variable("notify", () => State.Notify),
        this.Variable("notify_burst", () => State.NotifyBurst),
        this.Variable("active", () => State.Active, true),
        this.Variable("use_preview", () => State.UsePreview),
        this.Variable("hide_lvl", () => State.HideLvl),
        this.Variable("weapon_type", () => State.WeaponType, WeaponType.AR),
        this.Variable("toggle_shake", () => State.ToggleShake),
        this.Variable("toggle_select", () => State.ToggleSelect),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("select", () => State.Select())];

    /// <summary>
    /// A card that lacks either optional part, or has no state yet, leaves at once, so it reports
    /// no place to the registry either.
    /// </summary>
    public void Update(float seconds)
    {
        if (card == null || pivot == null || !HasState)
            return;
        // The place is that of the whole element, not of the flying card, so the registry is given
        // the slot and not a point along the flight.
        var (place, target) = (Element.CanvasPosition, FindTarget(State.HeroGuid));
        card.IsAloft = target != null;
        // Without a target the pivot goes back to the element's own place, so an old target does
        // not linger.
        pivot.CanvasPosition = target ?? place;
        State.HeroItemViewPositionRegistry?.Set(State.HeroGuid, place);
    }

    // The screen may have been closed while the card was on its way.
    protected override void Activate()
    {
        base.Activate();
        if (card != null)
            (card.Shift, card.Scale) = (Vector2.Zero, Vector2.One);
    }

    // Scripts and tests tap heroes by their keys.
    protected override void Render()
    {
        base.Render();
        Element.Name = State.HeroKey;
    }

    /// <summary>
    /// The team menu is asked first, so its place wins if both tables hold the guid. A guid in
    /// neither gives null, which Update reads as no flight.
    /// </summary>
    static Vector2? FindTarget(string heroGuid) =>
        TeamMenuWidget.TargetsPosition.TryGetValue(heroGuid, out var place) || SummonWishListMenuWidget.TargetsPosition.TryGetValue(heroGuid, out place)
            ? place
            : null;
}

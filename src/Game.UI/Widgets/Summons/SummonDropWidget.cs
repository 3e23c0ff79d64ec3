/*
 * Shows one drop of a summon: its type picks the view, and the state adds the amount, the rarity
 * and the flags. The time at which the card is due comes with the widget, and InitState stores the
 * wait left at that moment in Delay, while GetDelay works it out anew at each read. NotifyAppear
 * announces the drop on an event channel.
 */
using Engine.Ecs;
using Engine.Hosting;
using Game.Domain.Definitions;
using Game.Domain.Drops;
using Game.Domain.Heroes;
using Game.Domain.Summons;
using Game.ECS.Events;
using Game.UI.Views.Summons;
using Velmora.DropSystem;
using Velmora.Numerics;

namespace Game.UI.Widgets.Summons;

/// <summary>The card of what was in a pack.</summary>
public sealed class SummonDropWidget(SummonDropInfo summonInfo) : StatefulWidget
{
    public SummonDropInfo SummonInfo => summonInfo;

    /// <summary>When the card comes out of the box, in unscaled time.</summary>
    public float ActivationTime { get; init; }

    public bool IsSoloView { get; init; }

    /// <summary>Whether it shows a hero whom the player has already.</summary>
    public bool IsCopy { get; init; }
}

sealed class SummonDropState : ViewState<SummonDropWidget>, ISummonDropState
{
    [Inject] readonly EventChannel<SummonAppearEvent> appearances;
    [Inject] readonly GameHost host;
    [Inject] readonly HeroesModel heroes;

    /// <summary>
    /// Every type other than hero and item gets the currency view, so a new type needs a case here
    /// to look different.
    /// </summary>
    public override WidgetViewReference View => Drop.GetItemType() switch
    {
        CoreConstants.DropTypes.HERO => UiConstants.Views.Summons.SummonHeroDrop,
        CoreConstants.DropTypes.ITEM => UiConstants.Views.Summons.SummonItemDrop,
        _ => UiConstants.Views.Summons.SummonCurrencyDrop,
    };

    public BigDouble Amount => DropUtils.AmountOf(Drop);

    /// <summary>
    /// Only items are asked for their rarity; heroes and currencies count as Common.
    /// </summary>
    public string ItemRarity => (Drop.ItemTypeIs(CoreConstants.DropTypes.ITEM) ? Drop.GetItemRarity() : ItemsRarity.Common).ToString();

    public bool IsSoloView => Widget.IsSoloView;

    public string DropKey => Drop.ItemKey;

    public bool IsRare => Widget.SummonInfo.IsRare;

    public bool IsWishlisted => Widget.SummonInfo.IsWishlisted;

    // Copies can also come as a currency of their own.
    public bool IsCopy => Widget.IsCopy || heroes.Values.Any(hero => hero.CopyCurrencyKey == DropKey);

    public float Delay { get; private set; }

    /// <summary>
    /// Falls below zero once the card is due: with an activation time of 10.5 and a clock at 11 it
    /// is -0.5.
    /// </summary>
    public float GetDelay => Widget.ActivationTime - (float)host.Clock.UnscaledTime;

    Drop Drop => Widget.SummonInfo.Drop;

    /// <summary>
    /// Listeners hear of it in the next frame, and learn just the key of the drop.
    /// </summary>
    public void NotifyAppear() => appearances.NextFrame(new SummonAppearEvent(DropKey));

    protected override void InitState() => Delay = GetDelay;
}

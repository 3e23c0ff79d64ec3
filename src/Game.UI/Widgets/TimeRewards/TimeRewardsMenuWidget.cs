/*
 * Shows the rewards that gathered over time and lets the player collect them plainly or with a
 * bonus. Timers come from the currency reward, while the grid has a card for each currency reward
 * and each generated item. Plain collection runs commands and then tells the owner; the bonus
 * works out its drops first and hands them to a free flow or an ad offer.
 */
using Engine.Canvas;
using Engine.Ecs;
using Engine.Widgets.Layout;
using Game.Domain.AdOffers;
using Game.Domain.Definitions;
using Game.Domain.Quests;
using Game.Domain.TimeRewards;
using Game.UI.Flows.Hub;
using Game.UI.Views.TimeRewards;
using Velmora.DropSystem;

namespace Game.UI.Widgets.TimeRewards;

/// <summary>What has gathered while the player was away.</summary>
public sealed class TimeRewardsMenuWidget : StatefulWidget
{
    public Action? OnCollect { get; init; }
}

sealed class TimeRewardsMenuState : ViewState<TimeRewardsMenuWidget>, ITimeRewardsMenuState
{
    const int BonusHours = 2;
    const int CardsInALine = 4;
    const float CardGap = 14;

    [Inject] readonly TimeRewardsModel timeRewards;
    [Inject] readonly AdOffersModel adOffers;
    [Inject] readonly World world;

    public TimeRewardsMenuState() => RewardGrid = CreateChild(BuildRewardGrid);

    public override WidgetViewReference View => UiConstants.Views.TimeRewards.TimeRewardsMenu;

    /// <summary>
    /// Hours become seconds, like the other timers: 8 hours give 28800.
    /// </summary>
    public int MaxRewardTimer => (int)TimeSpan.FromHours(TimeReward.MaxRewardTimerHour).TotalSeconds;

    public int TimePassedFromLastCollect => (int)TimeReward.FromLastCollectSeconds;

    public int TimeRewardCooldown => (int)TimeReward.UntilNextCollectSeconds;

    public bool CanCollect => timeRewards.AnyRewardCanBeCollected;

    public bool TimeRewardCooldownIsOver => TimeReward.CooldownIsOver;

    public bool IsFreeMultCollect => TimeReward.CanFreeMultCollect;

    /// <summary>
    /// Rounded up, so that 0.2 seconds left still show as 1 and 0 appears only once the pause is
    /// over. A negative pause also gives 0, as does a free collection.
    /// </summary>
    public int BonusCooldown => IsFreeMultCollect ? 0 : Math.Max(0, (int)Math.Ceiling(adOffers.Get(CoreConstants.AdOffers.TIME_REWARD).Pause.TotalSeconds));

    public IState RewardGrid { get; }

    // The one whose timers stand for all.
    TimeRewardModel TimeReward => timeRewards.Get(CoreConstants.TimeRewards.CurrencyReward);

    public void Collect()
    {
        world.Execute(new CollectTimeRewardsCommand());
        // Goals are checked after the collection, so that they can count it, and before the
        // callback, which may close the menu.
        world.Execute(new CheckQuestGoalsCommand());
        Widget.OnCollect?.Invoke();
    }

    public void WatchAdAndCollect()
    {
        // The drops are worked out once, before the branch, so the free route and the ad offer
        // hand out the same ones.
        var drops = world.Execute(new CalculateMultTimeRewardDropCommand(BonusHours), default(IReadOnlyList<Drop>)!);
        if (IsFreeMultCollect)
        {
            world.InitiateFlow(new OpenFreeMultTimeRewardsFlow(drops));
            return;
        }
        // The offer must know its drops before the flow opens it.
        world.Execute(new ConfigureAdOfferRewardCommand(CoreConstants.AdOffers.TIME_REWARD, drops));
        world.InitiateFlow(new OpenAdOfferFlow(CoreConstants.AdOffers.TIME_REWARD));
    }

    Widget BuildRewardGrid() => new ScrollGridFlow([.. BuildCurrencies(), .. BuildItems()])
    {
        MaxAcross = CardsInALine,
        Gap = CardGap,
        LineGap = CardGap,
        Padding = new Edges(CardGap),
        ScrollBar = UiConstants.Views.VerticalScrollGridFlowScrollbarBlack,
    };

    /// <summary>
    /// Each currency reward makes one card at most, so the reward's key can serve as the card's
    /// key.
    /// </summary>
    IEnumerable<Widget> BuildCurrencies() =>
        from reward in timeRewards.Values
        where reward is { RewardType: RewardTypes.Currency, HasReward: true }
        select new TimeRewardsItemWidget(reward.Key, reward.CurrencyKey!) { Key = Key.Of(reward.Key) };

    /// <summary>
    /// One reward may hold several items and makes a card for each. They share the reward's key, so
    /// it isn't set as the card's key.
    /// </summary>
    IEnumerable<Widget> BuildItems() =>
        from reward in timeRewards.Values
        where reward is { RewardType: RewardTypes.Item, HasReward: true }
        from item in reward.RandomGeneratedItems
        select new TimeRewardsItemWidget(reward.Key, item);
}

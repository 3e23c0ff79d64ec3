using System.Numerics;
using Engine.Audio;
using Engine.Canvas;
using Engine.Hosting;
using Game.Domain.AdOffers;
using Game.Domain.Definitions;
using Game.ECS.Systems.AdOffers;
using Game.UI.Flows.Hub;
using Velmora;
using Velmora.Advertising;
using Velmora.DropSystem;
using Velmora.GameProperties;
using static Game.Domain.CoreConstants;
using static Game.Domain.GameProperties;

namespace Game.Tests.Hub;

public sealed class AdOfferTests : IDisposable
{
    const float PosterSeconds = 5.5f;

    readonly WholeGame game = new(preset: "middle");
    int answers;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(PosterSeconds, 7, 1)]
    [InlineData(1, 0, 0)]
    public void Who_watches_an_advertisement_to_its_end_gets_what_was_offered_before_it(float seconds, int gems, int counted)
    {
        var before = game.Balance("Gems");
        Open(AdOffers.TIME_REWARD, gems: 7);
        game.Run(seconds);
        Assert.True(game.Host.Clock.IsPaused);
        game.Execute(new ConfigureAdOfferRewardCommand(AdOffers.TIME_REWARD));
        game.Tap("close");
        game.RunUntil(() => !game.Host.Clock.IsPaused);
        if (gems > 0)
            game.Tap("button");

        game.RunUntil(() => answers > 0);
        game.Run(1);
        Assert.Equal((before + gems, counted, 1), (game.Balance("Gems"), game.Get<GamePropertiesModel>().Get(Ints.AdWatchedCount), answers));
        Assert.Equal((true, null), (HubScreens.IsHubFree, App.ExecutingFlow));
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Offers_that_come_and_go_outlive_other_advertisements()
    {
        AdOfferModel[] timed = [.. game.Get<AdOffersModel>().Values.Where(static offer => offer.IsTimed)];
        game.RunUntil(() => timed.All(static offer => offer.IsActive));
        for (var skipped = 0; skipped < 2; skipped++)
        {
            // Also at the first moment after the other one.
            Open(AdOffers.TIME_REWARD, gems: 7);
            game.Tap("Skip");
            game.RunUntil(() => App.ExecutingFlow == null);
        }
        game.Run(1);
        Assert.Equal(2, answers);
        Assert.All(timed, static offer => Assert.True(offer.IsActive, offer.Key));
    }

    [Fact]
    public void Whoever_finds_nothing_to_watch_is_told_and_can_watch_soon_after()
    {
        game.Get<IMediationSdk>().ShowDebugger();
        game.Run(1);
        game.Tap("fail next load");
        game.Run(1);
        game.Back();
        game.Run(1);
        Open(AdOffers.TIME_REWARD, gems: 7);
        game.Tap("Skip");
        game.RunUntil(() => App.ExecutingFlow == null);
        Open(AdOffers.TIME_REWARD, gems: 7);
        game.RunUntil(() => game.Reads("ALERT_TITLE_NO_ADVERTISING_AVAILABLE"));
        game.Tap("OK");
        game.RunUntil(() => game.Get<IAdvertising>().IsRewardedAvailable, seconds: 5);
        Assert.Equal(1, answers);

        Open(AdOffers.TIME_REWARD, gems: 7);
        game.Tap("Skip");
        game.RunUntil(() => answers == 2);
    }

    [Fact]
    public void An_offer_of_the_hub_pays_once()
    {
        var offer = game.Get<AdOffersModel>().Get(AdOffers.RANDOM_CURRENCY);
        game.RunUntil(() => offer.IsActive);
        offer.Rewards = [Drop.BigDouble(DropTypes.CURRENCY, "Gems", 7)];
        var before = game.Balance("Gems");
        game.Tap("ad_offer");
        game.Run(PosterSeconds);
        // Faster than a frame.
        var close = game.Host.FindOnScreen("close")!.Value;
        for (var click = 0; click < 3; click++)
        {
            game.Host.Input.Add(new PointerEvent(PointerAction.Press, close));
            game.Host.Input.Add(new PointerEvent(PointerAction.Release, close));
        }
        game.Tap("button");
        game.Run(1);
        Assert.Equal((before + 7, false, null), (game.Balance("Gems"), offer.IsActive, App.ExecutingFlow));
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData(MainTabs.MAP)]
    [InlineData(MainTabs.HEROES)]
    [InlineData(MainTabs.RADIO)]
    [InlineData(MainTabs.MISSIONS)]
    [InlineData(MainTabs.LOCKED)]
    public void An_offer_of_the_hub_lies_on_every_tab_and_covers_no_button(string tab)
    {
        game.Execute(new ShowTimedAdOfferCommand(AdOffers.RANDOM_CURRENCY));
        game.World.InitiateFlow(new SwitchTabFlow(tab));
        game.RunUntil(() => App.ExecutingFlow == null && game.Sees("ad_offer"));
        var offer = game.Shown().First(static element => element.Name == "ad_offer");
        for (var scrolled = 0; scrolled < 12; scrolled++)
        {
            for (var x = 0f; x <= 1; x += 0.125f)
                for (var y = 0f; y <= 1; y += 0.25f)
                {
                    var place = Vector2.Transform(new Vector2(x, y) * offer.Frame.Size, offer.ToCanvas);
                    var covered = game.Host.Canvas.FindAt(place, element => !element.IsWithin(offer))?.GetInParents<PointerBehaviour>();
                    Assert.True(covered == null, $"{covered?.Element} lies under it");
                }
            game.Host.Input.Add(new PointerEvent(PointerAction.Scroll, PortraitColumn.Size / 2, -1));
            game.Run(0.3f);
        }
    }

    [Fact]
    public void Who_closes_a_reward_with_a_double_click_buys_nothing_on_the_page_behind_it()
    {
        game.Have(Currencies.BOOSTERS, 20);
        game.World.InitiateFlow(new SwitchTabFlow(MainTabs.RADIO));
        game.RunUntil(() => game.Sees("call_many"));
        Open(AdOffers.TIME_REWARD, gems: 7);
        game.Run(PosterSeconds);
        game.Tap("close");
        game.RunUntil(() => game.Sees("button"));
        game.Run(1);
        var button = game.Host.FindOnScreen("button")!.Value;
        game.Click(button);
        game.Run(0.25f);
        game.Click(button);
        game.Run(1);
        Assert.Equal((20, true), (game.Balance(Currencies.BOOSTERS), game.Sees("call_many")));
    }

    [Fact]
    public void An_offer_that_does_not_exist_changes_nothing()
    {
        game.World.InitiateFlow(new OpenAdOfferFlow("Nothing", () => answers++));
        game.Run(1);
        Assert.Equal((0, false, null), (answers, game.Host.Clock.IsPaused, App.ExecutingFlow));
        Assert.Equal("can't find offer model", Assert.Single(game.Errors));
    }

    [Theory]
    [InlineData(PosterSeconds, 2)]
    [InlineData(1, 1)]
    public void The_rewards_of_a_victory_can_be_doubled_once(float seconds, int times)
    {
        game.EnterMission("Mission_1_6");
        var bucks = game.Location.CurrencyRewards["Bucks"];
        var before = game.Balance("Bucks");
        game.Location.CurrentKillCount = game.Location.GlobalSpawnCount;
        game.RunUntil(() => game.Sees("mult_reward") && game.Sees("leave"));
        var leave = game.Host.FindOnScreen("leave");
        game.Tap("mult_reward");
        game.Run(seconds);
        game.Tap("close");
        game.Run(1);
        if (times > 1)
            game.Tap("button");
        game.RunUntil(() => game.Sees("leave"));
        game.Run(3);
        Assert.Equal((false, leave), (game.Sees("mult_reward"), game.Host.FindOnScreen("leave")));
        Assert.True(game.Sees($"{(int)(bucks * times).ToDoubleUnsafe()}"));
        Assert.Equal(0, game.Host.Sounds.GetVolume(SoundGroup.Effects));

        game.Tap("leave");
        game.RunUntil(() => game.Scene == SceneType.Hub);
        Assert.Equal(before + bucks * times, game.Balance("Bucks"));
    }

    [Fact]
    public void A_defeat_is_not_doubled()
    {
        game.Execute(new ConfigureAdOfferRewardCommand(AdOffers.WIN_SCREEN, [Drop.BigDouble(DropTypes.CURRENCY, "Gems", 7)]));
        game.EnterMission("Mission_1_6");
        game.DefeatSquad();
        game.Tap("close");
        game.RunUntil(() => game.Sees("leave"));
        Assert.False(game.Sees("mult_reward"));
    }

    [Fact]
    public void An_offer_comes_and_goes_and_is_not_lost_while_there_is_nothing_to_watch()
    {
        var (offers, advertising) = (game.Get<AdOffersModel>(), new RareAdvertising());
        var offer = offers.Get(AdOffers.RANDOM_CURRENCY);
        var system = new TimedAdOffersUpdateSystem(offers, advertising);
        Pass(seconds: 100);
        Assert.False(offer.IsActive);

        advertising.IsRewardedAvailable = true;
        Pass(seconds: 1);
        Assert.True(offer.IsActive);
        Pass(offer.Def.showTimeSeconds);
        Assert.False(offer.IsActive);
        Pass(offer.Def.cooldownTimeSeconds);
        Assert.True(offer.IsActive);

        advertising.IsRewardedAvailable = false;
        Pass(seconds: 1);
        Assert.False(offer.IsActive);

        void Pass(float seconds)
        {
            for (; seconds > 0; seconds--)
                system.OnUpdate(1);
        }
    }

    void Open(string offer, int gems)
    {
        game.Execute(new ConfigureAdOfferRewardCommand(offer, [Drop.BigDouble(DropTypes.CURRENCY, "Gems", gems)]));
        game.World.InitiateFlow(new OpenAdOfferFlow(offer, () => answers++));
    }

    sealed class RareAdvertising : IAdvertising
    {
        public bool IsRewardedAvailable { get; set; }

        public bool IsInterstitialAvailable => false;

        public Task<AdResult> ShowRewarded(string placement) => throw new NotSupportedException();

        public Task<AdResult> ShowInterstitial(string placement) => throw new NotSupportedException();

        public void CacheRewarded() { }

        public void CacheInterstitial() { }
    }
}

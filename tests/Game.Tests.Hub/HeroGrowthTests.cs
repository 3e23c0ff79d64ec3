/*
 * Drives the level-up and tier-up pages of one squad hero through a running game and compares the
 * model with the numbers that stood on the page before each purchase. A test opens a page through
 * a flow, taps or holds "buy", lets time run and then reads the hero, the balance and the topmost
 * route. xUnit makes a new instance for each case, so each case has its own game and hero. Preview
 * values, prices and balances must be captured before the purchase, because the models move on to
 * the next step with it.
 */
using System.Numerics;
using Engine.Hosting;
using Engine.Widgets.Routes;
using Game.Domain.Boosts;
using Game.Domain.Heroes;
using Game.Domain.Skills;
using Game.Domain.Stats;
using Game.UI.Flows.Heroes;
using Velmora;
using Velmora.Localization;
using Velmora.Numerics;

namespace Game.Tests.Hub;

public sealed class HeroGrowthTests : IDisposable
{
    readonly WholeGame game = new(preset: "middle");
    readonly HeroModel hero;
    /// <summary>
    /// Press stores the point it touched, and Lift releases at that same point, so the button need
    /// not be on screen any more when the finger goes up.
    /// </summary>
    Vector2 finger;

    public HeroGrowthTests() => hero = game.Heroes.Values.First(static hero => hero.InSquad);

    static NavigatorState Navigator => App.Current.RootNavigatorKey.CurrentState!;

    /// <summary>
    /// Only valid while the hero stands in the squad, which the constructor's choice of hero
    /// ensures.
    /// </summary>
    SquadSlotModel Slot => hero.Slot!;

    /// <summary>
    /// Asked afresh on each use: once the hero has reached this level, the answer is the level of a
    /// later skill. A test that needs the old value must keep it before training.
    /// </summary>
    int NextSkillLevel => game.Get<SkillsModel>().GetLevelSkillRequirements(hero.Key).ReachLvl;

    public void Dispose()
    {
        // The game is shut down before the check, so errors logged during the shutdown count too,
        // and a failed check leaves no game running.
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_tap_buys_one_level_at_the_price_and_with_the_numbers_that_were_shown()
    {
        OpenLevelUp();
        // All taken before the tap. The promised texts are a finished list, so they stay as they
        // were when the purchase changes the preview.
        var (level, price, bucks, promised) = (hero.Lvl, Slot.Price["Bucks"], game.Balance("Bucks"), ShownAfterTheNextStep());
        AssertReads(["POPUP_BTN_LEVEL_UP"], [(level + 1).ToString(), .. promised]);
        Assert.True(game.ReadsPrice(price));

        game.Tap("buy");
        game.Run(1);

        Assert.Equal((level + 1, bucks - price), (hero.Lvl, game.Balance("Bucks")));
        Assert.Equal(promised, ShownNow());
        // What was the preview must now be shown as the present value, next to a new preview for
        // the level after it.
        AssertReads([], [.. promised, .. ShownAfterTheNextStep()]);
        Assert.True(game.ReadsPrice(Slot.Price["Bucks"]));

        game.Tap("close");
        game.Run(1);
        Assert.True(App.Current.IsRootNavigatorOnMainScreen());
    }

    [Fact]
    public void Holding_buys_faster_and_faster_and_lifting_the_finger_buys_no_more()
    {
        // Reaching a level with a better skill opens a page that ends the hold. Training up to
        // that level first puts the next such page further away, so it does not cut the
        // measurement short.
        TrainTo(NextSkillLevel);
        OpenLevelUp();
        var times = new List<float>();
        var level = hero.Lvl;

        Press();
        // 330 frames at 60 a second are 5.5 seconds of holding, and the index of the frame divided
        // by 60 gives the moment of each purchase.
        for (var frame = 0; frame < 330; frame++)
        {
            game.Host.Frame();
            if (hero.Lvl != level)
                times.Add(frame / 60f);
            level = hero.Lvl;
        }
        Lift();
        game.Run(2);

        Assert.InRange(times.Count, 6, 9);
        Assert.InRange(times[0], 0.3f, 0.6f);
        // Pairs each moment with the one after it: purchases at 0.5, 1.5 and 2.3 give pauses of
        // 1.0 and 0.8. Being equal to the descending order means that no pause is longer than the
        // one before, while equal pauses pass.
        var pauses = times.Zip(times.Skip(1), static (before, after) => after - before).ToList();
        Assert.Equal(pauses.OrderDescending(), pauses);
        // The variable still holds the level of the last frame before the finger was lifted, so a
        // purchase in the two seconds since would show.
        Assert.Equal(level, hero.Lvl);
    }

    [Theory]
    [InlineData("lifted")]
    [InlineData("moved away")]
    [InlineData("Esc")]
    [InlineData("closed")]
    [InlineData("covered")]
    [InlineData("focus lost")]
    [InlineData("money spent")]
    public void Whatever_ends_a_hold_ends_the_spending(string end)
    {
        TrainTo(NextSkillLevel);
        OpenLevelUp();
        var before = hero.Lvl;
        Press();
        // Just before the next repetition, so that a slip of a single frame shows.
        game.RunUntil(() => hero.Lvl > before);
        game.Run(0.97f);

        // Taken while the hold is still running, so anything bought after the end of it differs
        // from this pair.
        var (level, bucks) = (hero.Lvl, game.Balance("Bucks"));
        switch (end)
        {
            case "lifted":
                Lift();
                break;
            case "moved away":
                // The finger moves off the button but stays down, as no release follows.
                game.Point(PointerAction.Move, Vector2.One);
                break;
            case "Esc":
                game.Back();
                break;
            case "closed":
                Navigator.Pop();
                break;
            case "covered":
                game.World.InitiateFlow(new OpenHeroMainInfoFlow(hero.Guid));
                break;
            case "focus lost":
                game.Screen.HasFocus = false;
                break;
            case "money spent":
                // The expected balance is replaced along with the real one. At a price of 500 both
                // become 499, so the next level is just out of reach.
                game.Have("Bucks", bucks = Slot.Price["Bucks"] - 1);
                break;
        }
        game.Run(3);

        Assert.Equal((level, bucks), (hero.Lvl, game.Balance("Bucks")));
    }

    [Fact]
    public void A_better_skill_is_news_that_ends_the_hold_and_only_who_pays_hears_it()
    {
        // Kept in a variable because the property names a later level as soon as this one is
        // reached.
        var level = NextSkillLevel;
        // Two levels short, so the hold buys one ordinary level and then the one with the skill.
        // Four seconds would be enough for more, so stopping exactly at that level shows that the
        // news ended the hold while the finger was still down.
        TrainTo(level - 2);
        OpenLevelUp();

        Press();
        game.Run(4);
        Assert.Equal((level, "skill_info"), (hero.Lvl, Navigator.TopmostRoute.Key));
        Lift();
        CloseNews();

        Press();
        // Long enough for the first purchase of a new hold, which comes after 0.3 to 0.6 seconds,
        // and too short for a second one.
        game.Run(0.6f);
        Lift();
        Assert.Equal(level + 1, hero.Lvl);

        // The hero now stands one level before the next skill with one buck too few. The tap must
        // neither buy nor present the skill, so the level-up page stays on top. The money is set
        // after TrainTo, which fills the purse.
        TrainTo(NextSkillLevel - 1);
        game.Have("Bucks", Slot.Price["Bucks"] - 1);
        game.Tap("buy");
        game.Run(0.5f);
        Assert.Equal("level_up_menu", Navigator.TopmostRoute.Key);
    }

    [Theory]
    [InlineData("no money", "LEVEL_UP_TOO_DEAR")]
    [InlineData("not in the squad", "HEROES_NOT_IN_SQUAD")]
    [InlineData("not recruited", "HEROES_NOT_RECRUITED")]
    [InlineData("ahead of the others", "HEROES_LEVEL_RANGE")]
    [InlineData("at the top alone", "HEROES_MAX_LEVEL")]
    [InlineData("at the top with the others", "HEROES_MAX_LEVEL")]
    public void What_can_not_be_bought_says_why(string reason, string key)
    {
        // The same single buck in all cases, so the last check can expect it untouched, and the
        // cases with another reason show that this reason is named rather than the price.
        game.Have("Bucks", 1);
        var whose = hero;
        switch (reason)
        {
            case "not in the squad":
                whose = game.Heroes.Values.First(static hero => hero is { IsUnlocked: true, InSquad: false });
                break;
            case "not recruited":
                whose = game.Heroes.Values.First(static hero => !hero.IsUnlocked);
                break;
            case "ahead of the others":
                // Twenty above the lowest level in the squad, the same 20 that is put into the
                // text below.
                SetLevel(Slot.MinimumSquadLvl + 20, Slot);
                break;
            case "at the top alone":
                SetLevel(Slot.MaxLvl, Slot);
                break;
            case "at the top with the others":
                // With the whole squad at the top nobody is ahead of anybody, yet the answer has
                // to be the same as for one hero alone at the top.
                SetLevel(Slot.MaxLvl, [.. game.Get<SquadSlotsModel>().Values]);
                break;
        }
        // Format ignores an argument that the text has no place for, so the 20 does no harm to the
        // other reasons.
        var text = string.Format(LocalizationService.Localize(key), 20);

        // The hero's page shows the price even if it is too high. Any other reason stands there in its place.
        game.World.InitiateFlow(new OpenHeroGearMenuFlow(whose.Guid));
        game.RunUntil(() => game.Sees("level_up"));
        game.Run(0.5f);
        var isTooDear = reason == "no money";
        Assert.Equal((isTooDear, !isTooDear), (game.ReadsPrice(Slot.Price["Bucks"]), game.Sees(text)));

        game.Tap("level_up");
        game.Run(0.5f);
        game.Tap("buy");
        game.Run(0.5f);
        AssertReads([], [text]);
        Assert.Equal(1, game.Balance("Bucks"));
    }

    [Fact]
    public void A_hero_rises_star_by_star_to_the_top_and_pays_what_was_shown()
    {
        game.Have(hero.CopyCurrencyKey, 1000);
        game.Have("Master_Coins", 1000);
        game.World.InitiateFlow(new OpenHeroTierUpMenuFlow(hero.Guid));
        game.Run(0.5f);

        while (!hero.AtMaxTier)
        {
            // The price and the preview belong to the step about to be bought, so they are read
            // anew in each round before the tap.
            var (tier, copies, coins, price, promised) =
                (hero.Tier, game.Balance(hero.CopyCurrencyKey), game.Balance("Master_Coins"), hero.TierUpPrice, ShownAfterTheNextStep());
            AssertReads(["RARITY_" + hero.Rarity, "RARITY_" + hero.PreviewRarity], promised);
            Assert.All(price.Values, part => Assert.True(game.ReadsPrice(part), $"{part}"));

            game.Tap("buy");
            game.Run(3);
            // A page about a skill may lie over this one and would keep the next round from
            // reaching "buy".
            CloseNews();

            Assert.Equal(tier + 1, hero.Tier);
            // Copies of the hero are part of each price here, as the indexer would throw without
            // them. Coins may be missing from a price and then count as zero.
            Assert.Equal((copies - price[hero.CopyCurrencyKey], coins - price.GetValueOrDefault("Master_Coins")), (game.Balance(hero.CopyCurrencyKey), game.Balance("Master_Coins")));
            Assert.Equal(promised, ShownNow());
        }

        // At the top tier a further tap must leave the copies as they are.
        var left = game.Balance(hero.CopyCurrencyKey);
        game.Tap("buy");
        game.Run(0.5f);
        AssertReads(["HEROES_MAX_TIER", "RARITY_SupremePlus"], []);
        Assert.Equal(left, game.Balance(hero.CopyCurrencyKey));
    }

    [Fact]
    public void A_new_star_waits_until_the_news_of_a_skill_is_read()
    {
        game.Have(hero.CopyCurrencyKey, 1000);
        game.Have("Master_Coins", 1000);
        var skills = game.Get<SkillsModel>();
        // Stops one tier before the one that brings a skill: if that is tier 4, the hero is left
        // at tier 3 and the tap below buys the fourth. The requirement is asked again in each pass
        // because it depends on the hero's tier.
        while (skills.GetTierSkillRequirements(hero.Key).ReachTier != hero.Tier + 1)
            game.Execute(new UpgradeHeroTierCommand(hero.Guid));
        game.World.InitiateFlow(new OpenHeroTierUpMenuFlow(hero.Guid));
        Assert.False(IsCelebrated());

        game.Tap("buy");
        Assert.False(IsCelebrated());
        Assert.Equal("skill_info", Navigator.TopmostRoute.Key);

        game.Back();
        Assert.True(IsCelebrated());

        // Within a second.
        bool IsCelebrated()
        {
            // All 60 frames are run even after a hit, so each call also lets a second pass for the
            // page. A single frame with a visible "moment" is enough, and a missing element counts
            // as not seen.
            var seen = false;
            for (var frame = 0; frame < 60; frame++)
            {
                game.Host.Frame();
                seen |= game.Host.Canvas.Find("moment") is { Alpha: > 0 };
            }
            return seen;
        }
    }

    [Theory]
    [InlineData("level")]
    [InlineData("tier")]
    public void A_page_left_alone_costs_nothing(string page)
    {
        if (page == "level")
            OpenLevelUp();
        else
            game.World.InitiateFlow(new OpenHeroTierUpMenuFlow(hero.Guid));
        game.Run(3);

        // Adds up the bytes of 60 frames after three seconds of settling, so a single allocation
        // in any one of them fails the test.
        Assert.Equal(0, Enumerable.Range(0, 60).Sum(_ => game.BytesOfAFrame()));
    }

    // The whole squad, because nobody may be far ahead.
    void TrainTo(int level)
    {
        // Leaves the player rich, so a test about poverty must set its balance after this call.
        game.Have("Bucks", 1e9);
        // Raises the lowest first, one level at a time. Levels 3, 5 and 4 with a target of 6
        // become 4, 5, 4, then 5, 5, 5 and then 6, 6, 6. A target that the whole squad has reached
        // already changes nothing.
        for (var next = game.Get<SquadSlotsModel>().MinimumLvl + 1; next <= level; next++)
            foreach (var slot in game.Get<SquadSlotsModel>().Values.Where(slot => slot.Lvl < next))
                game.Execute(new LevelUpHeroCommand(slot.HeroGuid!, SpendCurrency: true));
    }

    void SetLevel(int level, params SquadSlotModel[] slots)
    {
        // Writes the level straight into the saved data within one transaction, without the
        // command that takes the price, so levels can be set that could not be bought.
        using (game.Get<IUserDataService>().Root.BeginTransactionScope("SetLevel"))
            foreach (var slot in slots)
                slot.Data.Lvl.Value = level;
    }

    // A new or better skill is presented on a page of its own.
    void CloseNews()
    {
        // Loops because another such page may follow the one just closed.
        while (Navigator.TopmostRoute.Key == "skill_info")
        {
            game.Back();
            game.Run(1);
        }
    }

    void OpenLevelUp()
    {
        game.World.InitiateFlow(new OpenHeroLevelUpMenuFlow(hero.Guid));
        game.Run(0.5f);
    }

    /// <summary>
    /// Throws if the button is not on screen, so a page must be open before.
    /// </summary>
    void Press() => game.Point(PointerAction.Press, finger = game.Host.FindOnScreen("buy")!.Value);

    void Lift() => game.Point(PointerAction.Release, finger);

    List<string> ShownNow() => [.. Stats().Select(static stat => BigString.ToString(stat.CurrentValue))];

    List<string> ShownAfterTheNextStep() => [.. Stats().Select(static stat => BigString.ToString(stat.PreviewValue))];

    /// <summary>
    /// Limits the comparison to damage, health and defence. Both lists of texts come from here in
    /// the same order, so a preview can be compared with the later values item by item.
    /// </summary>
    IEnumerable<StatItemBoost> Stats() => hero.GetBoostsAttributes(hero.Def.progression,
        static parameter => parameter is HeroParameter.HeroDamage or HeroParameter.HeroMaxHealth or HeroParameter.HeroDefence);

    /// <summary>
    /// Keys are looked up as localized texts, the others as they stand. The key or text itself is
    /// the message on failure, so the missing one is named.
    /// </summary>
    void AssertReads(IEnumerable<string> keys, IEnumerable<string> texts)
    {
        Assert.All(keys, key => Assert.True(game.Reads(key), key));
        Assert.All(texts, text => Assert.True(game.Sees(text), text));
    }
}

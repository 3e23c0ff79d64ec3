/*
 * Plays the game's skill and burst pages as a user would, tapping names and sides and reading the
 * texts on the canvas, then compares them with the models. Each test drives one whole game held in
 * a field; `StartFrom` swaps that game for one with another preset. Pages are reached through the
 * gear menu by `TapCard`, except where a test opens the skill page directly. After that `Turn` and
 * `ReadFirstGain` do the checking. Frames or seconds must run after each tap, because texts are
 * read from what is currently shown.
 */
using Engine.Canvas;
using Game.Domain.Bursts;
using Game.Domain.Heroes;
using Game.Domain.Skills;
using Game.UI.Flows.Heroes;
using Velmora;
using Velmora.Localization;

namespace Game.Tests.Hub;

public sealed class SkillScreensTests : IDisposable
{
    const string John = "HeroAssaultJohn";

    WholeGame game = new(preset: "late");

    /// <summary>
    /// Looked up anew on each use, as are the burst and its skill, so that after `StartFrom` or a
    /// restart they belong to the running game and not to a disposed one.
    /// </summary>
    HeroModel Hero => game.Heroes.GetByKey(John)!;

    BurstModel Burst => game.Get<BurstsModel>().Get(John);

    SkillModel BurstSkill => game.Get<SkillsModel>().FindByBurst(John)!;

    public void Dispose()
    {
        // Errors are checked after disposing, so one logged during shutdown fails the test as
        // well.
        game.Dispose();
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void A_skill_says_when_it_improves_and_keeps_what_it_promises()
    {
        StartFrom("middle");
        // `FindSkills` leaves out inactive skills, so its length grows as tiers unlock them. The
        // hero needs three before there are neighbours on both sides.
        while (FindSkills().Length < 3)
            game.Execute(new UpgradeHeroTierCommand(Hero.Guid));
        var skill = FindSkills()[0];
        OpenSecondSkill();
        Turn("left", skill);
        var (now, next) = ReadFirstGain();
        Assert.NotEqual(now, next);
        Assert.Contains(ReadTexts(), text => text == LocalizationService.Localize("SKILL_NEXT_RequireLevel").Replace("{next_upgrade_lvl}", $"{skill.UpgradeAvailability.NextLevel}"));

        // `lvl` is read once, in the initializer, so the loop levels the hero until the skill
        // itself moves up. `SpendCurrency: false` keeps the loop independent of the balance.
        for (var lvl = skill.Lvl; skill.Lvl == lvl;)
            game.Execute(new LevelUpHeroCommand(Hero.Guid, SpendCurrency: false));
        game.RunFrames(2);
        // The value promised as next before the level ups must now stand as the current one.
        Assert.Equal(next, ReadFirstGain().Now);
    }

    [Fact]
    public void A_skill_left_alone_allocates_nothing()
    {
        // Not by way of the hero's screen, which makes the figures of all others ready meanwhile.
        game.World.InitiateFlow(new OpenSkillIMenuFlow(FindSkills()[1].Guid, Hero.Guid));
        game.Run(1);
        Assert.True(game.Sees("right"));
        Assert.True(game.CalmsDown(frames: 120)); // heroes fight on the map behind the page, and their first shots fill pools
    }

    [Fact]
    public void The_other_skills_of_a_hero_are_a_tap_away()
    {
        var skills = FindSkills();
        Assert.Equal(3, skills.Length);
        OpenSecondSkill();

        // The two other skills stand beside the open one in list order, the earlier on the left.
        // From 1 the right is 2; from 2 the left is 0; from 0 the right is 2; from 2 the right is
        // 1.
        Turn("right", skills[2]);
        Turn("left", skills[0]);
        Turn("right", skills[2]);
        Turn("right", skills[1]);

        game.Back();
        game.Run(0.5f);
        Assert.False(game.Sees("right"));
    }

    [Fact]
    public void A_burst_costs_what_its_button_says_and_its_skill_is_announced_when_it_grows()
    {
        OpenBurst();
        while (Burst.Lvl < BurstSkill.Levels[1])
        {
            var (currency, price) = Burst.Price.Single();
            // Taken before the tap, since the tap changes all four and the checks below compare
            // old with new.
            var (lvl, skillLvl, wasActive, balance) = (Burst.Lvl, BurstSkill.Lvl, BurstSkill.IsActive, game.Balance(currency));
            Assert.True(game.ReadsPrice(price));

            game.Tap("Level up");
            game.Run(0.5f);

            Assert.Equal((lvl + 1, balance - price), (Burst.Lvl, game.Balance(currency)));
            // News is due when the skill becomes active or gains a level. Whether it was active
            // before decides which of the two headings is expected.
            var isNews = !wasActive || BurstSkill.Lvl > skillLvl;
            Assert.Equal(isNews, game.Reads(wasActive ? "SKILL_NEWS_IMPROVED" : "SKILL_NEWS_UNLOCKED"));
            if (isNews)
                game.Tap("Continue");
            game.Run(0.5f);
        }
        Assert.Equal(2, BurstSkill.Lvl);

        game.Restart();
        // Both levels must survive the restart, which shows that the purchases were saved.
        Assert.Equal((BurstSkill.Levels[1], 2), (Burst.Lvl, BurstSkill.Lvl));
    }

    [Fact]
    public void A_burst_below_its_tier_says_so_and_sells_nothing()
    {
        StartFrom("middle");
        OpenBurst();

        Assert.False(Burst.IsUnlocked);
        Assert.Contains(ReadTexts(), text => text == LocalizationService.Localize("BURST_LOCKED").Replace("{burst_unlock_tier}", $"{Burst.UnlockTier}"));
        Assert.False(game.Sees("Level up"));
        Assert.False(game.Reads("SKILL_NEXT_MaxedOut"));
    }

    [Fact]
    public void Nobody_gets_to_a_burst_before_its_lesson()
    {
        StartFrom("hub");
        OpenBurst();
        Assert.True(game.Sees("Raise a hero to tier 7 to unlock bursts"));
        Assert.Equal(2, App.Current.FlowContext.RootNavigator.RouteCount);
    }

    IEnumerable<string> ReadTexts() => game.Shown().OfType<Text>().Select(static text => text.Content.ToString());

    void StartFrom(string preset)
    {
        game.Dispose();
        game = new WholeGame(preset: preset);
    }

    // The first number of the description as it is, and as it will be.
    (string Now, string Next) ReadFirstGain()
    {
        var text = ReadTexts().First(static text => text.Contains("[i:becomes]"));
        // `[c:white]` has 9 characters, hence the 9. From `[c:white]10[i:becomes][c:g]12[` come
        // `10` and `12`: the split stops at two parts, and the second is cut at its next bracket,
        // so later gains in the same text are ignored.
        var parts = text[(text.IndexOf("[c:white]", StringComparison.Ordinal) + 9)..].Split("[i:becomes][c:g]", 2);
        return (parts[0], parts[1][..parts[1].IndexOf('[')]);
    }

    SkillModel[] FindSkills() =>
        [.. game.Get<SkillsModel>().FindOrdinary(John).Where(static skill => skill.IsActive)];

    // The name of the first one also stands below the cards, as the next to improve.
    void OpenSecondSkill() => TapCard(LocalizationService.Localize("SKILL_NAME_" + FindSkills()[1].Key));

    void OpenBurst() => TapCard("burst");

    void TapCard(string name)
    {
        game.World.InitiateFlow(new OpenHeroGearMenuFlow(Hero.Guid));
        game.Run(1);
        game.Tap(name);
        game.Run(0.5f);
    }

    void Turn(string side, SkillModel expected)
    {
        game.Tap(side);
        game.RunFrames(2);
        // All the hero's skill names must stay readable after a turn, so the level text checked
        // below is what tells which skill is now open.
        var others = FindSkills().Where(skill => skill != expected).Select(static skill => "SKILL_NAME_" + skill.Key);
        Assert.All(others.Append("SKILL_NAME_" + expected.Key), name => Assert.True(game.Reads(name), name));
        Assert.Contains(ReadTexts(), text => text.Contains($"{expected.Lvl}[c:mute] / {expected.MaxLvl}"));
    }
}

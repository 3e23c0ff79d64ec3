using Engine.Hosting;
using Game.Domain;
using Game.Domain.Currencies;
using Game.Domain.Definitions;
using Game.Domain.Equipment;
using Game.Domain.Heroes;
using Game.Domain.Items;
using Game.Domain.Summons;
using Game.Domain.Teams;
using Game.Domain.Tutorials;
using Game.UI.Flows.Items;
using Velmora;

namespace Game.Tests.Campaign;

public sealed class NewcomerTests
{
    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 3)]
    [InlineData(3, 5)]
    [InlineData(4, 8)]
    public void The_first_hold_hits_though_the_hand_does_not_move(int seed, float secondsOfLooking)
    {
        using var game = new WholeGame(seed);
        var tip = game.Get<TutorialsModel>().ShootingTip;
        game.Run(secondsOfLooking);
        Assert.True(tip.IsPending, "the friends' hits do not count");

        game.Point(PointerAction.Press, game.Screen.Size / 2);

        game.RunUntil(() => !tip.IsPending, seconds: 3);
    }

    [Theory]
    [InlineData(2)]
    [InlineData(3)]
    public void Whoever_presses_on_enemies_and_grenades_and_never_drags_wins_the_first_three_missions(int seed)
    {
        using var game = new WholeGame(seed);
        var player = new OrdinaryPlayer(game) { Drags = false };
        for (var mission = 1; mission <= 3; mission++)
        {
            Assert.True(player.Fight().IsWon, $"Mission {mission} is lost");
            player.ReturnToHub();
            player.SetOut();
        }
        Assert.True(game.Get<TutorialsModel>().ThrowGrenade.IsCompleted);
    }

    [Fact]
    public void Watching_the_first_mission_takes_longer_than_playing_it()
    {
        var watched = SecondsToWin(static game => game.RunUntil(() => game.Location.IsCompletedOnce, seconds: 200));
        var played = SecondsToWin(static game => new Bot(game).Fight());

        Assert.InRange(played / watched, 0, 0.7);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_first_mission_pays_the_call_that_a_fourth_hero_answers(bool isInterrupted)
    {
        using var game = new WholeGame();
        Assert.True(new Bot(game).Fight());
        game.Tap("leave");
        game.Tap("Call for help");
        if (isInterrupted)
        {
            game.InterruptSummon();
            game.Tap("Call for help");
        }
        game.OpenSummonBox();
        Assert.True(game.Get<TutorialsModel>().Get(CoreConstants.Tutorials.OPEN_SUMMON).IsCompleted);
        Assert.Equal((1, 0), (game.Get<SummonsModel>().SummonsDropCount, game.Balance("Boosters")));
        Assert.True(game.Heroes.GetByKey("Hero_Marta")!.IsUnlocked);
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData("clicks", 1)]
    [InlineData("clicks twice", 2)]
    [InlineData("holds", 2)]
    [InlineData("holds and slips off", 0)]
    [InlineData("holds another place", 0)]
    public void Whoever_presses_what_the_lesson_of_levels_points_at_last_has_bought_some(string way, int levels)
    {
        using var game = new WholeGame(preset: "hub");
        game.Tap("Heroes");
        for (var pointer = 0; pointer < 2; pointer++)
        {
            game.Tap("spotlight");
            game.Run(1.5f);
        }
        Assert.True(game.Reads("TUTORIAL_" + CoreConstants.TutorialMessages.UPGRADES_MENU));

        var (marked, beside) = (game.Host.FindOnScreen("spotlight")!.Value, game.Screen.Size / 2);
        for (var click = 0; click < (way == "clicks twice" ? 2 : 1); click++)
        {
            game.Point(PointerAction.Press, way == "holds another place" ? beside : marked);
            game.Run(0.05f);
            if (way == "holds and slips off")
                game.Point(PointerAction.Move, beside);
            if (way.StartsWith("holds", StringComparison.Ordinal))
                game.Run(2);
            game.Point(PointerAction.Release, way is "holds and slips off" or "holds another place" ? beside : marked);
            game.Run(0.05f);
        }
        game.Run(1);

        Assert.True(game.Get<TutorialsModel>().Upgrades.IsCompleted);
        Assert.Equal(1 + levels, game.Get<SquadSlotsModel>().Values[0].Lvl);
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData(null, "Mission_1_2", 500, false)] // training opens after it
    [InlineData("hub", "Mission_1_3", 500, true)]
    [InlineData("hub", "Mission_1_3", 0, false)]
    [InlineData("middle", "Mission_1_4", 50000, false)] // a yard and a riddle, where nobody is too weak
    [InlineData("middle", "Mission_1_7", 50000, false)]
    [InlineData("middle", "Mission_1_8", 50000, true)]
    public void A_defeat_advises_training_only_to_whoever_can_train_and_needs_it(string? preset, string mission, int bucks, bool isAdvised)
    {
        using var game = new WholeGame(preset: preset);
        game.Have("Bucks", bucks);
        game.EnterMission(mission);
        game.LoseBattle();
        game.Tap("close");
        game.RunUntil(() => game.Sees("leave"));
        game.Run(1);

        Assert.Equal(isAdvised, game.Reads("MISSION_TRAIN_HEROES"));
        Assert.Equal(isAdvised ? "heroes" : "leave", game.Shown().Single(static element => element.Box?.Name == "btn-cta").Name);

        game.Tap("leave");
        game.RunUntil(() => game.Scene == SceneType.Hub || game.Reads("TUTORIAL_" + CoreConstants.Tutorials.FIRST_DEFEAT));
        Assert.True(isAdvised || game.Scene == SceneType.Hub);
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData("Mission_1_8", "", false, false, "Squad")]
    [InlineData("Mission_1_8", "", false, true, "Squad_AutoCast")]
    [InlineData("Mission_1_8", "Bucks", true, true, "Squad_AutoAim")] // a squad that was strong enough
    [InlineData("Mission_3_8", "", true, true, "Squad_AutoAim")]
    [InlineData("Mission_3_8", "Bucks Repair_Kit Protein Boosters", true, true, "Squad_Weakest")]
    [InlineData("Mission_3_8", "Repair_Kit Protein Boosters", true, true, "Squad_Gear")]
    [InlineData("Mission_3_8", "Protein Boosters", false, false, "Squad_Bursts")]
    [InlineData("Mission_3_8", "Boosters", false, false, "Squad_Calls")]
    public void A_defeat_advises_what_would_have_helped(string mission, string savings, bool aimsByItself, bool castsByItself, string advice)
    {
        using var game = new WholeGame(preset: "middle");
        foreach (var slot in game.Get<EquippedSlotsModel>().Values)
            game.Execute(new FastEquipItemSetCommand(slot.Key));
        game.OpenBurst("HeroAssaultJohn");
        // Every defeat pays for a level. That alone is no reason to send anybody to the heroes.
        var levelPrice = game.Get<SquadSlotsModel>().Values[0].Price["Bucks"];
        foreach (var currency in game.Get<CurrenciesModel>().Values)
            game.Have(currency.Key, savings.Split(' ').Contains(currency.Key) ? 1000 : currency.Key == "Bucks" ? levelPrice : 0);
        game.EnterMission(mission);
        game.Switch(GameProperties.Booleans.PlayerAutoAim, aimsByItself);
        game.Switch(GameProperties.Booleans.PlayerAutoCast, castsByItself);

        game.LoseBattle();
        game.RunUntil(() => game.Reads("MISSION_FAILED"));
        game.Run(1);
        Assert.True(game.Reads("MISSION_FAILED_" + advice));
        Assert.Empty(game.Errors);
    }

    /// <summary>The last two missions have teams of their own.</summary>
    [Theory]
    [InlineData("Mission_3_8", "gear", 70, "Squad_Gear")]
    [InlineData("Mission_3_8", "heroes", 70, "Squad_Weak")]
    [InlineData("Mission_3_8", "heroes", 0, "Squad_Change")]
    [InlineData("Mission_3_8", "", 20, "Squad_Bucks")]
    [InlineData("Mission_3_8", "", 19, "Squad_AutoAim")]
    [InlineData("Mission_1_3", "heroes", 70, "Squad_AutoAim")]
    [InlineData("EndlessTowerUnitTypes1", "heroes", 70, "Squad_AutoAim")]
    public void Whoever_is_too_weak_and_can_pay_for_nothing_is_told_what_else_makes_the_squad_stronger(string mission, string unused, int gems, string advice)
    {
        using var game = new WholeGame(preset: "middle");
        var squad = game.Get<TeamsModel>().CampaignTeam;
        game.Execute(new EquipBestTeamCommand(squad.Key));
        if (unused == "heroes")
            game.OpenBurst(game.Heroes.UnlockedValues.First(static hero => !hero.InSquad).Key);
        if (unused != "gear")
            foreach (var slot in game.Get<EquippedSlotsModel>().Values)
                game.Execute(new FastEquipItemSetCommand(slot.Key));
        foreach (var currency in game.Get<CurrenciesModel>().Values)
            game.Have(currency.Key, currency.Key == "Gems" ? gems : 0);
        game.FitToTeam(mission, 0.5);
        game.EnterMission(mission);
        game.Switch(GameProperties.Booleans.PlayerAutoAim, true);

        game.LoseBattle();
        game.RunUntil(() => game.Reads("MISSION_FAILED"));
        game.Run(1);
        Assert.True(game.Reads("MISSION_FAILED_" + advice));

        var power = squad.PowerRating;
        new OrdinaryPlayer(game).FollowAdvice();
        Assert.Equal(advice != "Squad_AutoAim", squad.PowerRating > power);
        Assert.Empty(game.Errors);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Whoever_presses_only_what_is_gold_wins_the_third_mission_at_the_first_try(int seed)
    {
        using var game = new WholeGame(seed, preset: "hub");
        var buttons = new VisibleButtons(game);
        for (var clicks = 0; game.Scene == SceneType.Hub; clicks++, game.Run(1))
        {
            Assert.InRange(clicks, 0, 20);
            if (game.Sees("spotlight"))
                game.Tap("spotlight");
            else if (buttons.Calling is { } gold)
                game.Click(gold);
        }
        Assert.Equal(("Mission_1_3", 3), (game.Location.Key, game.Heroes.CurrentSessionPlayerTeam.Length));
        Assert.True(new OrdinaryPlayer(game).Fight().IsWon);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Whoever_left_places_empty_is_told_to_fill_them()
    {
        using var game = new WholeGame(preset: "hub");
        game.Have("Bucks", 50000);
        var team = game.Get<TeamsModel>().Get(CoreConstants.Teams.TUTORIAL_TEAM_4);
        game.Execute(new SelectTeamSlotHeroCommand(game.Heroes.UnlockedValues.First().Guid, team.Key, team.Slots[0].Order));
        game.EnterMission("Mission_1_3");

        game.LoseBattle();
        game.RunUntil(() => game.Reads("MISSION_FAILED"));
        game.Run(1);
        Assert.True(game.Reads("MISSION_FAILED_Squad_Change"));

        game.Tap("close");
        game.RunUntil(() => game.Sees("leave"));
        game.Run(1);
        Assert.False(game.Reads("MISSION_TRAIN_HEROES"));
        game.Tap("leave");
        game.RunUntil(() => game.Scene == SceneType.Hub);
        Assert.Equal("change", new VisibleButtons(game).Calling?.Name);
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void The_level_of_everybody_else_is_told_once_there_is_somebody_else()
    {
        using var game = new WholeGame(preset: "hub");
        game.Execute(new SkipTutorialCommand());
        game.Have("Bucks", 1e6);
        Train();
        game.Tap("Heroes");
        game.Run(1);
        Assert.False(game.Sees("Everybody else fights at level 2."));

        // The first one joins the squad.
        foreach (var hero in game.Heroes.Values.Where(static hero => !hero.IsUnlocked).Take(2).ToArray())
            game.Execute(new UnlockHeroCommand(hero.Key));
        game.Run(1);
        Train();
        game.Run(1);
        Assert.True(game.Sees("Everybody else fights at level 2."));

        void Train()
        {
            foreach (var slot in game.Get<SquadSlotsModel>().Values.Where(static slot => slot is { HeroGuid: not null, Lvl: 1 }))
                game.Execute(new LevelUpHeroCommand(slot.HeroGuid!, SpendCurrency: false));
        }
    }

    [Fact]
    public void The_wish_list_is_empty_until_a_fourth_hero_joins_the_squad()
    {
        using var game = new WholeGame();
        game.EnterHub();
        game.Run(1);
        var summon = game.Get<SummonsModel>().Get(CoreConstants.Summons.SUMMON_SINGLE);
        Assert.Empty(summon.Heroes);

        game.Execute(new UnlockHeroCommand("Hero_Marta"));
        game.Run(1);
        Assert.Equal((4, true), (game.Get<TeamsModel>().CampaignTeam.Heroes.Count, summon.IsAllWishSlotsOccupied));
    }

    [Fact]
    public void A_card_without_a_squad_says_how_many_have_room()
    {
        using var game = new WholeGame(preset: "hub");
        game.RunUntil(() => game.Sees("start"));
        Assert.True(game.Sees("0/3"));
        Assert.True(game.Sees("There is room for 3 here. Click “Change” and choose who comes along!"));
    }

    [Fact]
    public void Whoever_has_no_gear_yet_reads_when_it_comes()
    {
        using var game = new WholeGame(preset: "hub");
        game.World.InitiateFlow(new OpenEquipmentMenuFlow());
        game.RunUntil(() => game.Sees("The first gear comes after mission 7"));
        Assert.False(game.Sees("Equip best"));

        game.Execute(new CreateItemCommand("AR_Body", ItemsRarity.Common));
        game.RunUntil(() => game.Sees("Equip best"));
        Assert.False(game.Sees("The first gear comes after mission 7"));
    }

    static double SecondsToWin(Action<WholeGame> play)
    {
        using var game = new WholeGame();
        play(game);
        return game.Host.Clock.Time;
    }
}

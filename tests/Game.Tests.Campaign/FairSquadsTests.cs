using Game.Domain.Definitions;
using Game.Domain.Heroes;
using Game.Domain.Locations;
using Game.Domain.Teams;
using Game.Domain.Tutorials;
using Game.ECS.Components.Heroes;
using Game.ECS.Events.Units;
using Game.UI.Flows.Battle;
using Velmora;

namespace Game.Tests.Campaign;

/// <summary>What each hero is worth, and whether missions are as hard as they say. It takes minutes, so it is measured only when SQUADS names the squads, as in "1 2".</summary>
public sealed class FairSquadsTests(ITestOutputHelper output) : IDisposable
{
    const int Squads = 30;
    const int TeamSize = 5;

    // A squad fights in one of so many missions, and the next squad in the next one.
    const int Stride = 6;

    // The squad's power, where 1 is what the mission asks for.
    const double Even = 1;
    const double Easy = 1.2;

    // Heroes are as well trained as an ordinary player's are by then.
    const double LevelsAMission = 1.3;
    const int FirstTier = 7;
    const int MissionsATier = 18;

    // A squad that has neither won nor lost by then gives up, and is named.
    const float LongestFight = 400;
    const int StepsPerSecond = 30;

    WholeGame game = Begin();

    public static TheoryData<int> Seeds => [.. (Environment.GetEnvironmentVariable("SQUADS") ?? "1").Split(' ').Select(int.Parse)];

    TeamModel Team => game.Get<TeamsModel>().CampaignTeam;

    public void Dispose() => game.Dispose();

    /// <summary>Prints how often each hero was among the victors, and how missions went with how much of the power that they ask for. Within a squad all are equally trained.
    /// A mission that some squad lost although it called it easy is then fought by all of them.</summary>
    [LongTheory("SQUADS")]
    [MemberData(nameof(Seeds))]
    public void Any_squad_wins_most_even_fights_and_nearly_all_easy_ones(int seed)
    {
        var random = new Random(seed);
        var squads = Enumerable.Range(0, Squads).Select(_ => Gather(random)).ToArray();
        var fights = new List<Fight>();
        foreach (var (index, mission) in FindMissions().Index())
            for (var squad = index % Stride; squad < Squads; squad += Stride)
                fights.Add(FightIn(mission, squads[squad], played: squads[squad][random.Next(TeamSize)], power: fights.Count % 2 == 0 ? Even : Easy));
        Report(fights);
        Assert.InRange(ShareOfVictories(fights.Where(static fight => fight.Power == Even)), 2 / 3.0, 1);
        Assert.InRange(ShareOfVictories(fights.Where(static fight => fight.Power == Easy)), 0.9, 1);

        var doubtful = fights.Where(static fight => fight is { Power: Easy, IsWon: false }).Select(static fight => fight.Mission).ToHashSet();
        BeginAnew();
        var again = FindMissions().Where(mission => doubtful.Contains(mission.Key)).ToDictionary(
            static mission => mission.Key, mission => squads.Select(squad => FightIn(mission, squad, played: squad[random.Next(TeamSize)], Easy)).ToArray());
        foreach (var (mission, secondFights) in again)
            output.WriteLine($"{mission,-12} by all squads {DescribeVictories(secondFights)}");
        // One in ten may be lost, and thirty fights may have bad luck.
        Assert.All(again.Values, static secondFights => Assert.InRange(ShareOfVictories(secondFights), 0.85, 1));
        Assert.Empty(game.Errors);
    }

    // Levels only rise, and so do missions.
    IEnumerable<LocationModel> FindMissions() =>
        game.Get<LocationsModel>().Values.Where(static mission => mission.IsRegularMission && mission.LevelNumber > Stride).OrderBy(static mission => mission.LevelNumber);

    void BeginAnew()
    {
        Assert.Empty(game.Errors);
        game.Dispose();
        game = Begin();
    }

    static WholeGame Begin()
    {
        var game = new WholeGame();
        game.Execute(new SkipTutorialCommand());
        game.SkipIntroductions();
        game.Have("Bucks", 1e60);
        return game;
    }

    string[] Gather(Random random)
    {
        string[] heroes = [.. game.Heroes.Values.Select(static hero => hero.Key)];
        random.Shuffle(heroes);
        return heroes[..TeamSize];
    }

    Fight FightIn(LocationModel mission, string[] squad, string played, double power)
    {
        game.Recruit(squad);
        Train((int)(LevelsAMission * mission.LevelNumber), FirstTier + mission.LevelNumber / MissionsATier);
        game.FitToTeam(mission.Key, power);
        game.EnterMission(mission.Key);
        game.Hurry(StepsPerSecond);
        game.World.InitiateFlow(new SelectHeroFlow(game.Heroes.GetByKey(played)!.Guid));

        var (bot, start) = (new Bot(game), game.Host.Clock.Time);
        var (heroes, hits) = (game.World.Store<HeroComponent>(), game.World.Events<UnitDamagedEvent>());
        var damage = squad.ToDictionary(static hero => hero, static _ => 0.0);
        game.RunUntil(() => bot.IsWon || game.Heroes.IsSessionTeamDead || game.Host.Clock.Time > start + LongestFight, 2 * LongestFight, () =>
        {
            bot.Act();
            foreach (ref readonly var hit in hits.Current)
                if (heroes.Has(hit.HeroDealerId))
                    damage[heroes.Get(hit.HeroDealerId).model.Key] += hit.Amount.ToDoubleUnsafe();
        });
        bot.Release();
        var isWon = bot.IsWon;
        if (!isWon && !game.Heroes.IsSessionTeamDead)
        {
            output.WriteLine($"{mission.Key,-12} stood still after {LongestFight} s, with {power:0%} of the power, for {string.Join(", ", squad)}");
            game.LeaveBattle();
        }
        ReturnToHub();
        return new Fight(mission.Key, squad, played, power, isWon, damage);
    }

    void ReturnToHub() => game.RunUntil(() => game.Scene == SceneType.Hub && App.ExecutingFlow == null, seconds: 60, () => game.TapIfSeen("close", "leave", "Continue"));

    // Nobody may be far ahead of the others, so they rise together.
    void Train(int level, int tier)
    {
        foreach (var hero in Team.Heroes)
            for (var missing = tier - hero.Tier; missing > 0; missing--)
                game.Execute(new UpgradeHeroTierCommand(hero.Guid));
        while (Team.Heroes.MinBy(static hero => hero.Lvl) is { } last && last.Lvl < level)
            game.Execute(new LevelUpHeroCommand(last.Guid, SpendCurrency: false));
    }

    void Report(List<Fight> fights)
    {
        var mean = ShareOfVictories(fights);
        foreach (var hero in game.Heroes.Values.Select(static hero => hero.Key))
        {
            var (with, asFriend) = (fights.FindAll(fight => fight.Squad.Contains(hero)), fights.FindAll(fight => fight.Squad.Contains(hero) && fight.Played != hero));
            var damage = asFriend.Average(fight => fight.Damage[hero] / Math.Max(1, fight.Damage.Values.Sum()));
            output.WriteLine($"{hero,-17} {with.Count,4} fights, {ShareOfVictories(with),4:0%} won, {ShareOfVictories(with) - mean,4:+0%;-0%}; as a friend {damage,3:0%} of the damage");
        }
        foreach (var group in fights.GroupBy(fight => fight.Squad.Any(IsSniper)).OrderBy(static group => group.Key))
            output.WriteLine($"{(group.Key ? "with" : "without")} a sniper {DescribeVictories(group)}");
        foreach (var group in fights.GroupBy(static fight => fight.Mission))
            output.WriteLine($"{group.Key,-12} {DescribeVictories(group)}");
        output.WriteLine($"all {DescribeVictories(fights)}");
    }

    bool IsSniper(string hero) => game.Heroes.GetByKey(hero)!.Weapon.WeaponType == WeaponType.SR;

    static string DescribeVictories(IEnumerable<Fight> fights) =>
        string.Join(", ", fights.GroupBy(static fight => fight.Power).OrderBy(static group => group.Key).Select(static group => $"{ShareOfVictories(group),4:0%} won with {group.Key:0%}"));

    static double ShareOfVictories(IEnumerable<Fight> fights) => fights.Average(static fight => fight.IsWon ? 1.0 : 0);

    sealed record Fight(string Mission, string[] Squad, string Played, double Power, bool IsWon, Dictionary<string, double> Damage);
}

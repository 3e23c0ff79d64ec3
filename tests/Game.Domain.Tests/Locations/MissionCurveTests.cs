/*
 * Simulates fights with a game that gets no tables of its own from the test, and holds the results
 * against wanted ranges. One Fight overload repeats a mission with the heroes a player would have
 * by then and returns averages; the other gives the team a share of the mission's power and fights
 * once. Both leave the battle before the next one begins. The constructor seeds the random source,
 * so a change in the order or number of draws can change every result after it.
 */
using Game.Domain.Definitions;
using Game.Domain.Heroes;
using Game.Domain.Locations;
using Game.Domain.Teams;
using Game.Domain.Tests.Definitions;
using Velmora;

namespace Game.Domain.Tests.Locations;

/// <summary>Plays the first chapter's street fights many times over on paper. Whoever changes weapons, heroes or enemies learns here what has become of them.</summary>
[Trait("Checks", "Content")]
public sealed class MissionCurveTests : IDisposable
{
    /// <summary>
    /// One fight is one percent of Wins, so an upper limit of 0.25 allows 25 victories.
    /// </summary>
    const int Fights = 100;
    const double HeroGrowth = 1.07;

    readonly PlayedGame game = new PlayedGame().Begin();

    /// <summary>
    /// Field initialisers run first, so the game has already begun when the seed is set. The source
    /// is static, which is why Dispose has to put the shared one back.
    /// </summary>
    public MissionCurveTests() => RandomUtils.Source = new Random(1);

    public void Dispose()
    {
        RandomUtils.Source = Random.Shared;
        game.Dispose();
    }

    [Fact]
    public void The_first_missions_are_won_by_heroes_as_they_come_and_the_later_ones_are_not()
    {
        // Missions of other kinds are skipped, so the index counts street fights and need not
        // match the mission number.
        var results = Enumerable.Range(1, 6).Where(IsStreetFight).Select(Fight).ToArray();
        Assert.All(results[..3], result => Assert.Equal(1, result.Wins));
        Assert.All(results[3..], result => Assert.InRange(result.Wins, 0, 0.25));
        Assert.InRange(results[0].Health, 0.8, 1);
        Assert.InRange(results[2].Health, 0.4, results[0].Health);
    }

    [Fact]
    public void What_missions_pay_is_enough_for_the_next_ones()
    {
        var results = new Dictionary<LocationDef, (double Wins, double Health, double Seconds)>();
        for (var mission = 1; mission <= 6; mission++)
        {
            if (IsStreetFight(mission))
                results.Add(game.Get<LocationsModel>().Get(GetKey(mission)).Def, Fight(mission));
            // Runs for missions of every kind, and only after the fight: what a mission pays
            // trains heroes for the next one, not for itself.
            game.Execute(new CompleteLocationCommand(GetKey(mission)));
            TrainHeroes();
        }
        AuthoredRows.CheckAll("locations", results.Keys, mission =>
        {
            Assert.InRange(results[mission].Wins, 0.75, 1);
            Assert.InRange(results[mission].Seconds, 45, 120);
        });
    }

    [Fact]
    public void Every_street_fight_can_be_won_and_lost()
    {
        // The overload with a power recruits nobody, so the team has to be complete before the
        // checks.
        Recruit("Hero_Marta");
        Recruit("Hero_Veil");
        CheckStreetFights(mission =>
        {
            Assert.True(Fight(mission, power: 2), "the strong have lost");
            Assert.False(Fight(mission, power: 0.3), "the weak have won");
        });
    }

    [Fact]
    public void Street_fights_are_hardest_at_their_end()
    {
        CheckStreetFights(mission =>
        {
            // Troopers are the easiest enemies, all others make a mission harder.
            var (others, comers, places) = (new float[3], new float[3], new HashSet<int>());
            for (var i = 0; i < Fights; i++)
            {
                game.EnterBattle(mission.Key);
                while (mission.RemainingUnits > 0)
                {
                    // Read before the selection, which moves the count on, by several places for a
                    // boss.
                    places.Add(mission.CurrentSpawnCount);
                    // Whole-number division gives 0, 1 or 2. With 20 enemies, places 0 to 6 are
                    // the first third, 7 to 13 the second and 14 to 19 the last; the loop ends
                    // before 20 could give a 3.
                    var third = mission.CurrentSpawnCount * 3 / mission.GlobalSpawnCount;
                    comers[third]++;
                    if (game.Host.World.Execute(new SelectUnitCommand(mission.Key), default(string)) != CoreConstants.Units.DESERT_UNIT)
                        others[third]++;
                }
                game.LeaveBattle();
            }

            // A boss at place 10 that counts for five moves the line to 15, so a group set for
            // place 12 would never get its turn.
            Assert.True(mission.Def.spawns.Values.All(places.Contains), "a boss takes the place of another enemy");
            var shares = others.Zip(comers, static (some, all) => some / all).ToArray();
            // A mission of troopers only has a sum of 0 and passes.
            Assert.True(shares.Sum() == 0 || shares[2] > Math.Max(shares[0], shares[1]), $"{shares[0]:0%}, {shares[1]:0%} and {shares[2]:0%} of the thirds are no troopers");
        });
        Assert.Empty(game.Errors);
    }

    void CheckStreetFights(Action<LocationModel> check)
    {
        // Faults that are there before any fight end the test here and do not pass for a matter of
        // balance.
        Faults.AssertNone(game.Errors);
        var missions = game.Get<LocationsModel>();
        AuthoredRows.CheckAll("locations", missions.Values.Where(static location => location.IsRegularMission).Select(static mission => mission.Def), mission => check(missions.Get(mission.key)));
    }

    static string GetKey(int mission) => $"Mission_1_{mission}";

    bool IsStreetFight(int mission) => game.Get<LocationsModel>().Get(GetKey(mission)).IsRegularMission;

    (double Wins, double Health, double Seconds) Fight(int mission)
    {
        // The summons that the first and the fifth mission pay for surely bring a hero, and ten of them bring copies for two tiers.
        if (mission > 1)
            Recruit("Hero_Marta");
        if (mission > 5)
            Recruit("Hero_Veil", raised: ["HeroAssaultJohn", "Hero_Girl_17"]);
        var (wins, health, seconds) = (0.0, 0.0, 0.0);
        for (var i = 0; i < Fights; i++)
        {
            var skirmish = new Skirmish(game, GetKey(mission));
            wins += skirmish.Fight() ? 1 : 0;
            // Lost fights count in the averages of health and time as well.
            health += skirmish.Health;
            seconds += skirmish.Seconds;
            // Each round enters the battle anew through its Skirmish, so the last one has to be
            // left first.
            game.LeaveBattle();
        }
        return (wins / Fights, health / Fights, seconds / Fights);
    }

    // With heroes who have a share of the power that the mission asks for.
    bool Fight(LocationModel mission, double power)
    {
        var team = game.Get<TeamsModel>().CampaignTeam;
        // The rating has to be read at level 1, because the next step counts levels from there.
        SetLevel(1);
        // Solves rating * 1.07^n = wanted power for n. For twice the rating, n is about 10.2,
        // which rounds to 10 and gives level 11.
        SetLevel(1 + (int)Math.Round(Math.Log((mission.LevelPower * power / team.PowerRating).ToDoubleUnsafe(), HeroGrowth)));
        var isWon = new Skirmish(game, mission.Key).Fight();
        game.LeaveBattle();
        return isWon;
    }

    void SetLevel(int level) => game.Change(() =>
    {
        foreach (var slot in game.Get<SquadSlotsModel>().Values)
            slot.Data.Lvl.Value = level;
    });

    void Recruit(string hero, params ReadOnlySpan<string> raised)
    {
        var heroes = game.Get<HeroesModel>();
        // Fight calls this for each mission, so a hero who is already there must not be unlocked
        // or have the others raised a second time.
        if (heroes.GetByKey(hero) is { IsUnlocked: true })
            return;
        game.Execute(new UnlockHeroCommand(hero));
        foreach (var key in raised)
            game.Execute(new UpgradeHeroTierCommand(heroes.GetByKey(key)!.Guid));
        // Has to follow the unlocking: only heroes in a slot can be trained by TrainHeroes.
        game.Execute(new FillEmptySquadSlotsCommand());
    }

    // Always the weakest first, as long as there is money.
    void TrainHeroes()
    {
        // The hero is looked up again after each level, since the payment and the new level change
        // who can be trained and who is weakest.
        while (FindTrainable() is { } hero)
            game.Execute(new LevelUpHeroCommand(hero.Guid, SpendCurrency: true));
    }

    /// <summary>
    /// Heroes without a slot fail the pattern. MinBy gives null when nobody is left, which ends the
    /// training, and the first in the team's order when levels are equal.
    /// </summary>
    HeroModel? FindTrainable() => game.Get<TeamsModel>().CampaignTeam.Heroes
        .Where(static hero => hero.Slot is { LevelUpAvailability.Type: HeroLevelUpAvailabilityType.Available })
        .MinBy(static hero => hero.Lvl);
}

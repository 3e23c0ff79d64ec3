/*
 * Plays one mission by commands and looks at what stays behind, in the saved game and in memory.
 * EnterBattle has to come before Street, Squad and the helpers are used, and End or LeaveBattle
 * closes the battle. SendEnemy, UseSkills, GiveBuffs and Fell each play a part of a battle and
 * check its outcome on the way. ReadSavedGame turns the saved data into lines of text, so that two
 * states can be compared as sets.
 */
using System.Runtime.CompilerServices;
using System.Text.Json;
using Game.Domain.Abilities;
using Game.Domain.Buffs;
using Game.Domain.Heroes;
using Game.Domain.Locations;
using Game.Domain.Skills;
using Game.Domain.Units;
using Velmora;
using Velmora.DropSystem;

namespace Game.Domain.Tests.Locations;

/// <summary>The first mission from its start to its clean-up, by the commands that a battle gives.</summary>
public sealed class MissionTests : IDisposable
{
    const string Mission = "Mission_1_1";

    readonly PlayedGame game = new PlayedGame().Begin().TeachSkills();

    /// <summary>
    /// Looked up at each use, as are the properties below, so that no field keeps a model of a
    /// finished battle in memory.
    /// </summary>
    LocationModel Street => game.Get<LocationsModel>().Current!;

    AliveUnitsModel Enemies => game.Get<AliveUnitsModel>();

    AliveBuffsModel Buffs => game.Get<AliveBuffsModel>();

    HeroModel[] Squad => game.Get<HeroesModel>().CurrentSessionPlayerTeam;

    public void Dispose() => game.Dispose();

    [Fact]
    public void A_mission_is_lost_then_won_and_leaves_only_its_results()
    {
        // A visit before the snapshot, so that what is written on first entering doesn't show up
        // as a result. It still counts as a start, which makes the CampaignMissionStartCount below
        // 3.
        game.EnterBattle(Mission);
        game.LeaveBattle();
        var before = ReadSavedGame();

        game.EnterBattle(Mission);
        game.Execute(new GenerateLocationCommand(Mission, 1, 1, 1));
        SendEnemy();
        UseSkills();
        GiveBuffs();
        // Enough to kill even if the whole defence is taken off the damage.
        foreach (var hero in Squad)
            game.Execute(new ApplyDamageToHeroCommand(hero.Guid, hero.MaxHealth + hero.Defence, IsCovered: false));
        Assert.All(Squad, static hero => Assert.True(hero.IsDead));
        End(isCompleted: false, new DefeatLocationCommand(Mission));
        Assert.Equal(4, game.Balance("Bucks"));

        game.EnterBattle(Mission);
        // Ends because sending and felling enemies brings RemainingUnits down to 0.
        while (Street.RemainingUnits > 0)
        {
            var enemy = SendEnemy();
            UseSkills();
            GiveBuffs();
            Fell(enemy);
        }
        Assert.Equal(Street.GlobalSpawnCount, Street.CurrentKillCount);
        End(isCompleted: true, new CompleteLocationCommand(Mission));

        // Lines that are new or have changed, sorted, with their final values. The 104 bucks
        // include 4 from the defeat. The spawn count is 31 against 30 kills, because the enemy of
        // the lost battle was sent but not felled.
        Assert.Equal(
            [
                "currencies/Boosters/amount 1", "currencies/Boosters/total_collected 1", "currencies/Bucks/amount 104", "currencies/Bucks/total_collected 104",
                "locations/Mission_1_1/completed 1", "locations/Mission_1_1/defeats 1", "locations/Mission_1_1/global_kill_count 30",
                "properties/ints/CampaignMissionCompleteCount/value 1", "properties/ints/CampaignMissionStartCount/value 3",
                "unit_spawns/Gunner_Infantry/global_spawn_count 31", "units/Desert_1_Unit_1/global_kill_count 1",
            ],
            ReadSavedGame().Except(before).Order());
        Assert.Empty(game.Errors);
    }

    [Fact]
    public void Nobody_remembers_the_enemies_and_the_buffs_of_a_battle_that_is_over()
    {
        var gone = Fight();
        GC.Collect();
        Assert.DoesNotContain(gone, static model => model.IsAlive);
    }

    // A method of its own, so that no variable of the test keeps a model in memory.
    [MethodImpl(MethodImplOptions.NoInlining)]
    WeakReference[] Fight()
    {
        game.EnterBattle(Mission);
        SendEnemy();
        // One enemy is felled and the other still stands when the battle is left, so both ways out
        // are covered.
        Fell(SendEnemy());
        GiveBuffs();
        // ToArray makes the references while the battle still runs. A lazy query would look into
        // the lists after LeaveBattle.
        var models = Enemies.AllValues.Concat<object>(Buffs.Values).Select(static model => new WeakReference(model)).ToArray();
        game.LeaveBattle();
        return models;
    }

    AliveUnitModel SendEnemy()
    {
        var enemy = game.SpawnEnemy();
        Assert.Equal(enemy.Def.baseMaxHealth * game.Get<LocationsScalingModel>().LocationUnitHealth, enemy.CurrentHealth);
        return enemy;
    }

    /// <summary>
    /// Sets the health directly, past all rules of damage. The kill is counted before the unit is
    /// returned, since both commands find it by its guid.
    /// </summary>
    void Fell(AliveUnitModel enemy)
    {
        enemy.CurrentHealth = 0;
        game.Execute(new UpdateLocationCountersCommand(enemy.Guid));
        game.Execute(new ReturnUnitCommand(enemy.Guid));
    }

    // Every hero of the squad, as the player asks for it.
    void UseSkills()
    {
        foreach (var hero in Squad)
        {
            game.Execute(new GainEnergyHeroCommand(hero.Guid, 1));
            game.Execute(new RequestSkillCastCommand(hero.Guid));
            // Single demands exactly one open request, so each request is cleared before the next
            // hero's turn.
            var skill = game.Get<SkillsModel>().Values.Single(static skill => skill.UseRequested);
            game.Execute(new ClearSkillCastRequestCommand(skill.Guid));
            foreach (var ability in game.Get<AbilitiesModel>().FindBySkill(skill.Guid))
                game.Execute(new CastAbilityCommand(ability.Guid));
            Assert.Equal((hero.Key, 0), (skill.HeroKey, hero.Energy));
        }
    }

    // One of each kind, every other of them for a short time.
    void GiveBuffs()
    {
        var hero = Squad[0];
        foreach (var (index, kind) in game.Get<BuffsModel>().Values.Index())
        {
            var buff = Buffs.GetByGuid(game.Host.World.Execute(new CreateBuffCommand(kind.Key, hero.Guid, hero.Guid, 1), default(string))!);
            if (buff.Stackable)
                Assert.True(game.Host.World.Execute(new StackBuffCommand(buff.Guid, 1), false));
            // Buffs with an odd index stay until the battle ends. Those with 0, 2, 4 and so on are
            // taken off here, stack by stack, and then cancelled.
            if (index % 2 > 0)
                continue;
            while (!buff.IsExpired)
                game.Execute(new UnstackBuffCommand(buff.Guid));
            game.Execute(new CancelBuffCommand(buff.Guid));
        }
    }

    // The player is shown the rewards before they are given.
    void End<TCommand>(bool isCompleted, TCommand ending) where TCommand : struct, ICommand
    {
        game.Execute(new RequestLocationFinishCheckCommand());
        var shown = game.Host.World.Execute(new GetLocationDropCommand(Mission, isCompleted), default(IReadOnlyList<Drop>)!);
        // Worked out before the ending is executed: with 4 bucks and a drop of 100, 104 are
        // expected. Without ToArray the balances would be read after the payment and each drop
        // added twice. The drops need different item keys, as each is added to the balance alone.
        var paid = shown.Select(drop => game.Balance(drop.ItemKey) + drop.BigDoubleAmount).ToArray();
        game.Execute(ending);
        Assert.Equal(paid, shown.Select(drop => game.Balance(drop.ItemKey)));
        game.Execute(new CompleteLocationFinishCheckCommand());
        game.LeaveBattle();
    }

    // Every value with its place.
    string[] ReadSavedGame()
    {
        using var document = JsonDocument.Parse(game.Data.ToString());
        // Read to the end here, because the elements can't be used once the document is disposed.
        return [.. Read("", document.RootElement)];

        // Goes down through objects and joins the field names to a path, leaving out the level
        // called "list": currencies, list, Bucks, amount gives "currencies/Bucks/amount 104". An
        // array is not entered but written as one value.
        static IEnumerable<string> Read(string place, JsonElement element) => element.ValueKind == JsonValueKind.Object
            ? element.EnumerateObject().SelectMany(field => Read(field.Name == "list" ? place : $"{place}{field.Name}/", field.Value))
            : [$"{place.TrimEnd('/')} {element.GetRawText()}"];
    }
}

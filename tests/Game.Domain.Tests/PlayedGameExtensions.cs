using Game.Domain.Abilities;
using Game.Domain.Currencies;
using Game.Domain.Flows;
using Game.Domain.Heroes;
using Game.Domain.Locations;
using Game.Domain.Navigation;
using Game.Domain.Skills;
using Game.Domain.Teams;
using Game.Domain.Units;
using Velmora;
using Velmora.DropSystem;
using Velmora.GameProperties;
using Velmora.Modules.Time;
using Velmora.Numerics;

namespace Game.Domain.Tests;

static class PlayedGameExtensions
{
    /// <summary>Makes the records with which every game begins.</summary>
    public static PlayedGame Begin(this PlayedGame game)
    {
        game.Run(new CreateMissingRecordsFlow());
        return game;
    }

    /// <summary>Gives all heroes and all kinds of enemies the skills that the tables have for them.</summary>
    public static PlayedGame TeachSkills(this PlayedGame game)
    {
        foreach (var hero in game.Get<HeroesModel>().Values)
            game.Execute(new CreateAllHeroSkillsCommand(hero.Guid, hero.Key));
        foreach (var unit in game.Get<UnitsModel>().Values)
            game.Execute(new CreateAllUnitSkillsCommand(unit.Key));
        foreach (var skill in game.Get<SkillsModel>().Values)
            game.Execute(new CreateAllSkillAbilitiesCommand(skill.Guid));
        return game;
    }

    /// <summary>Begins a battle as the game does, with the best heroes if nobody has gathered a team.</summary>
    public static void EnterBattle(this PlayedGame game, string locationKey)
    {
        game.Execute(new RequestEnterLocationCommand(locationKey));
        game.Execute(new SyncLocationCommand());
        var team = game.Get<TeamsModel>().Get(game.Get<LocationsModel>().Current!.Team);
        if (!team.TeamIsComplete)
            game.Execute(new EquipBestTeamCommand(team.Key));
        game.Execute(new InitializeLocationCommand());
        game.Execute(new InitializeLocationHeroesCommand());
    }

    /// <summary>Has the next enemy of the battle come.</summary>
    public static AliveUnitModel SpawnEnemy(this PlayedGame game) =>
        game.SpawnEnemy(game.Host.World.Execute(new SelectUnitCommand(game.Get<LocationsModel>().Current!.Key), default(string))!);

    /// <summary>Has an enemy of a kind come, as strong as the location makes it.</summary>
    public static AliveUnitModel SpawnEnemy(this PlayedGame game, string kind)
    {
        var guid = game.Host.World.Execute(new SpawnUnitCommand(kind, null), default(string))!;
        game.Execute(new SetupLocationUnitScalingCommand(guid));
        return game.Get<AliveUnitsModel>().GetByGuid(guid);
    }

    /// <summary>Clears up after a battle as the game does.</summary>
    public static void LeaveBattle(this PlayedGame game) => game.Run(new CleanupGameSessionFlow());

    public static HeroModel Hero(this PlayedGame game, string key) => game.Get<HeroesModel>().GetByKey(key)!;

    /// <summary>Makes these the only heroes of the player.</summary>
    public static void Own(this PlayedGame game, params (string Key, int Tier)[] owned) => game.Change(() =>
    {
        foreach (var hero in game.Get<HeroesModel>().Values)
            hero.Data.IsUnlocked.Value = false;
        foreach (var (key, tier) in owned)
        {
            game.Hero(key).Data.IsUnlocked.Value = true;
            game.Hero(key).Data.Tier.Value = tier;
        }
    });

    public static void Earn(this PlayedGame game, string currencyKey, BigDouble amount) => game.Execute(new AddCheatCurrencyCommand(currencyKey, amount));

    /// <summary>Lets time pass. It ends a moment early or late, since the offset that testers set is a rounded number of hours.</summary>
    public static void Wait(this PlayedGame game, TimeSpan time) =>
        game.Execute(new SetFloatGamePropertyCommand(
            TimeGameProperties.HoursOffset, game.Get<GamePropertiesModel>().Get(TimeGameProperties.HoursOffset) + (float)time.TotalHours));

    /// <summary>The rewards that wait to be opened.</summary>
    public static List<Drop> QueuedDrops(this PlayedGame game) => [.. game.Data.Drops.Dict.Select(queued => queued.Drop.Value)];

    /// <summary>Opens all rewards that wait.</summary>
    public static void OpenDrops(this PlayedGame game)
    {
        while (!game.Data.Drops.IsEmpty)
            game.Execute(new OpenDropCommand(game.Data.Drops.First.Guid));
    }

    public static BigDouble Balance(this PlayedGame game, string currencyKey) => game.Get<CurrenciesModel>().Get(currencyKey).Amount;
}

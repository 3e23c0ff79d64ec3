using System.Numerics;
using Engine.Ecs;
using Game.Domain;
using Game.Domain.Abilities;
using Game.Domain.Boosts;
using Game.Domain.Buffs;
using Game.Domain.Bursts;
using Game.Domain.Heroes;
using Game.Domain.Skills;
using Game.Domain.Teams;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Common;
using Game.ECS.Systems.Units;

namespace Game.Tests.Battle.Abilities;

/// <summary>The first mission with a chosen hero in the squad. No enemy comes unasked and no weapon fires, so what happens is the work of abilities.</summary>
sealed class PracticeRange : QuietStreet
{
    public const string John = "HeroAssaultJohn";

    readonly string heroKey;

    public PracticeRange(string heroKey = John, int tier = 5, Action<PracticeRange>? prepare = null, bool hasBurst = false)
    {
        this.heroKey = heroKey;
        if (!Model.IsUnlocked)
        {
            Game.Execute(new UnlockHeroCommand(heroKey));
            Game.Execute(new SelectTeamSlotHeroCommand(Model.Guid, CoreConstants.Teams.CAMPAIGN_TEAM, Order: 0));
        }
        while (Model.Tier < tier)
            Game.Execute(new UpgradeHeroTierCommand(Model.Guid));
        if (hasBurst)
            BuyBurst();
        AllowShooting(false);
        Game.Switch(GameProperties.Booleans.BotsAutoAim, true);
        Game.Location.Def.maxSpawnCount = 0;
        Game.Location.Def.defaultSelectedHero = heroKey == John ? "Hero_Girl_17" : null; // as a friend, John fires by himself
        prepare?.Invoke(this);
        Game.EnterMission(Game.Location.Key);
        Game.Run(0.5f);
    }

    public HeroModel Model => Game.Heroes.GetByKey(heroKey)!;

    public Entity Hero => Heroes.Single(hero => ModelOf(hero) == Model);

    public Entity[] Friends => [.. Heroes.Except([Hero])];

    public AbilityModel Ability(string key) => Game.Get<AbilitiesModel>().Values.Single(ability => ability.Key == key);

    /// <summary>The buffs on a hero or an enemy.</summary>
    public string[] BuffsOn(Entity entity) =>
        [.. Game.Get<AliveBuffsModel>().SelectByTarget(Get<GuidProviderComponent>(entity).guid).Select(buff => buff.Key)];

    public void AllowShooting(bool isAllowed) => Game.Switch(GameProperties.Booleans.DisableShooting, !isAllowed);

    /// <summary>Has an ability do for sure what it only does by chance.</summary>
    public void MakeSure(string ability, AbilityParameter chance) =>
        Ability(ability).Boosts.RegisterAdditiveValue(Ability(ability).Lifetime, chance, 1, BoostInfos.Initial);

    /// <summary>An enemy who stays in their place, and has health enough for anything.</summary>
    public Entity Add(string key = Trooper, float x = 0, float z = 0, float y = 0, bool isTough = true)
    {
        var unit = Spawn(key, new Vector3(x, y, z), UnitsSpawnSystem.FacingSquad, Entity.Invalid);
        Game.RunFrames(2);
        if (isTough)
            EnemyOf(unit).CurrentHealth = 1e6;
        return unit;
    }

    /// <summary>Does what the skill button does, with full energy, and returns in the middle of the cast.</summary>
    public void BeginCast(Entity hero)
    {
        Game.Execute(new GainEnergyHeroCommand(ModelOf(hero).Guid, 1));
        Game.Execute(new RequestSkillCastCommand(ModelOf(hero).Guid));
        Game.RunUntil(() => Has<AbilityOwnerCastMarker>(hero), seconds: 0.1f);
    }

    /// <summary>Returns when the skill has had its whole effect.</summary>
    public void Cast()
    {
        BeginCast(Hero);
        Game.RunUntil(() => All<AbilityCastMarker>().Length + All<AbilityExecutingTimeMarker>().Length == 0, seconds: 5);
        Game.RunFrames(3);
    }

    void BuyBurst()
    {
        foreach (var currency in (string[])["Protein", "Steroids"])
            Game.Have(currency, 1000);
        Game.Execute(new UpgradeBurstCommand(heroKey));
    }
}

/*
 * Sets up a mission where one hero's abilities can be tried alone, and gives tests short ways to
 * act on it and look into it. The constructor prepares the hero, the shooting ban and the spawn
 * limit before it enters the mission, since the fight starts from them. After that, helpers
 * publish requests or execute commands and then run a few frames, so that a test can read the
 * outcome as soon as they return. Everything goes through the one game held here, which is
 * disposed with the range.
 */
using System.Numerics;
using Engine.Ecs;
using Game.Domain;
using Game.Domain.Abilities;
using Game.Domain.Buffs;
using Game.Domain.Heroes;
using Game.Domain.Skills;
using Game.Domain.Teams;
using Game.ECS.Components.Abilities;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Units;
using Game.ECS.Requests.Heroes;
using Game.ECS.Requests.Units;
using Game.ECS.Systems.Units;
using Velmora;
using Velmora.GameProperties;
using Velmora.Numerics;

namespace Game.Tests.Battle.Abilities;

/// The first mission with a chosen hero in the squad. No enemy comes unasked and no weapon fires, so what happens is the work of abilities.
sealed class PracticeRange : IDisposable
{
    public const string John = "HeroAssaultJohn";
    public const string Trooper = "Desert_1_Unit_1";

    readonly string heroKey;

    public PracticeRange(string heroKey = John, int tier = 5, Action<PracticeRange>? prepare = null)
    {
        // Must come before the first use of Model, which looks the hero up by this key. Game is
        // already there, as property initializers run before the constructor body.
        this.heroKey = heroKey;
        if (!Model.IsUnlocked)
        {
            Game.Execute(new UnlockHeroCommand(heroKey));
            // Only a hero unlocked here is put in the first slot; one unlocked from the start
            // keeps the place it has.
            Game.Execute(new SelectTeamSlotHeroCommand(Model.Guid, CoreConstants.Teams.CAMPAIGN_TEAM, Order: 0));
        }
        while (Model.Tier < tier)
            Game.Execute(new UpgradeHeroTierCommand(Model.Guid));
        AllowShooting(false);
        Game.Location.Def.maxSpawnCount = 0;
        // Runs after the hero is ready but before the mission is entered, so a test can still
        // change definitions or properties that the fight will start with.
        prepare?.Invoke(this);
        Game.EnterMission(Game.Location.Key);
        Game.Run(0.5f);
    }

    public WholeGame Game { get; } = new();

    public HeroModel Model => Game.Heroes.GetByKey(heroKey)!;

    /// <summary>
    /// Throws unless exactly one entity in the squad carries the chosen hero's model, so it can be
    /// used only while that hero is in the mission.
    /// </summary>
    public Entity Hero => Squad.Single(hero => ModelOf(hero) == Model);

    public Entity[] Squad => All<HeroComponent>();

    public Entity[] Friends => [.. Squad.Except([Hero])];

    public HeroModel ModelOf(Entity hero) => Get<HeroComponent>(hero).model;

    public AbilityModel Ability(string key) => Game.Get<AbilitiesModel>().Values.Single(ability => ability.Key == key);

    public ref T Get<T>(Entity entity) where T : struct => ref Game.World.Store<T>().Get(entity);

    public bool Has<T>(Entity entity) where T : struct => Game.World.Store<T>().Has(entity);

    public Entity[] All<T>() where T : struct => [.. Game.World.Filter.With<T>().Build()];

    /// The buffs on a hero or an enemy.
    public string[] BuffsOn(Entity entity) =>
    [
        .. Game.Get<AliveBuffsModel>().SelectByTarget(Has<HeroComponent>(entity) ? ModelOf(entity).Guid : Get<UnitComponent>(entity).model.Guid).Select(buff => buff.Key),
    ];

    /// All events of a kind from now on.
    public List<T> Watch<T>() where T : struct
    {
        var seen = new List<T>();
        // The list returned is the one the subscription fills, so it keeps growing as frames run.
        Game.World.Events<T>().Subscribe(events => seen.AddRange(events));
        return seen;
    }

    public void Ask<T>(T request) where T : struct => Game.World.Requests<T>().Publish(request);

    public void AllowShooting(bool isAllowed) => Game.Execute(new SetBoolGamePropertyCommand(GameProperties.Booleans.DisableShooting, !isAllowed));

    /// An enemy who stays where he is put, and has health enough for anything.
    public Entity Add(string key = Trooper, float x = 0, float z = 0, float y = 0, bool isTough = true)
    {
        Ask(new UnitSpawnRequest(key, new Vector3(x, y, z), UnitsSpawnSystem.FacingSquad, Entity.Invalid, Grounded: false));
        Game.RunFrames(3);
        // Takes the last unit of the filter for the new one, which relies on new entities being
        // listed last and on no other unit coming meanwhile.
        var unit = All<UnitComponent>()[^1];
        if (isTough)
            Get<UnitComponent>(unit).model.CurrentHealth = 1e6;
        return unit;
    }

    public void Hurt(Entity hero, BigDouble damage, BigDouble barricadeDamage = default)
    {
        // Without barricade damage the hit goes through cover. Hurt(hero, 50) reaches the hero
        // behind cover, while Hurt(hero, 50, 20) is sent as a hit that cover can take.
        Ask(new HeroDamageRequest(hero, Entity.Invalid, Entity.Invalid, damage, barricadeDamage, Vector3.Zero, DamageThroughCover: barricadeDamage <= 0));
        Game.RunFrames(2);
    }

    public void Kill(Entity unit)
    {
        Ask(new UnitDamageRequest(unit, Entity.Invalid, Entity.Invalid, Entity.Invalid, 1e9, Vector3.Zero));
        Game.RunFrames(2);
    }

    /// Does what the skill button does, with full energy, and returns in the middle of the cast.
    public void BeginCast(Entity hero)
    {
        Game.Execute(new GainEnergyHeroCommand(ModelOf(hero).Guid, 1));
        Game.Execute(new RequestSkillCastCommand(ModelOf(hero).Guid));
        // Stops as soon as the hero is marked as casting, so effects that come later in the cast
        // are still ahead.
        Game.RunUntil(() => Has<AbilityOwnerCastMarker>(hero), seconds: 0.1f);
    }

    /// Returns when the skill has had its whole effect.
    public void Cast()
    {
        BeginCast(Hero);
        // Adds up two kinds of marker because an ability may be past its cast and still executing;
        // both must be gone, on all abilities and not just this hero's.
        Game.RunUntil(() => All<AbilityCastMarker>().Length + All<AbilityExecutingTimeMarker>().Length == 0, seconds: 5);
        Game.RunFrames(3);
    }

    public void Dispose() => Game.Dispose();
}

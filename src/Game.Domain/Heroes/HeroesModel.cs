using Game.Domain.Boosts;
using Velmora.Boosts;
using Velmora.ExpressionParser;

namespace Game.Domain.Heroes;

/// <summary>All heroes of the game, also those that the player has yet to win. Several may have one key.</summary>
public sealed class HeroesModel : KeyedMultiInstanceModel<HeroDef, HeroData, HeroModel>
{
    readonly Computed<HeroModel[]> unlockedValues;
    readonly Computed<HeroModel[]> squad;
    readonly Computed<HeroModel[]> currentSessionPlayerTeam;
    readonly Computed<HeroModel?> selected;
    readonly Computed<int> destroyedBarricades;
    readonly Computed<int> lowerHalfHealthHeroes;
    readonly Computed<int> abilityReadyCounter;
    readonly Computed<BigDouble> sessionTeamPowerRating;
    readonly Computed<bool> anyTierUpAvailable;

    public HeroesModel(Lifetime lifetime, LookupCollection<HeroDef> defs, GameData gameData, AppSharedFormulaContext appSharedFormulaContext)
        : base(lifetime, defs, gameData.Heroes.Lookup, static record => record.Key.Value)
    {
        unlockedValues = new(lifetime, () => [.. Values.Where(static hero => hero.IsUnlocked)]);
        squad = new(lifetime, () => [.. UnlockedValues.Where(static hero => hero.InSquad)]);
        currentSessionPlayerTeam = new(lifetime, () => [.. Values.Where(static hero => hero.InSessionTeam)]);
        selected = new(lifetime, () => Array.Find(CurrentSessionPlayerTeam, static hero => hero.IsSelected));
        destroyedBarricades = new(lifetime, () => UnlockedValues.Count(static hero => hero.IsBarricadeDestroyed));
        lowerHalfHealthHeroes = new(lifetime, () => CurrentSessionPlayerTeam.Count(static hero => hero.HealthRatio < 0.5));
        abilityReadyCounter = new(lifetime, () => CurrentSessionPlayerTeam.Select(static hero => hero.AbilityReadyCounter).DefaultIfEmpty().Max());
        sessionTeamPowerRating = new(lifetime, () => CurrentSessionPlayerTeam.Sum(static hero => hero.PowerRating.ToDoubleUnsafe()));
        anyTierUpAvailable = new(lifetime, () => Array.Exists(UnlockedValues, static hero => hero.IsTierUpAvailable));
        appSharedFormulaContext.RegisterVariable("tier_up_available", () => AnyTierUpAvailable ? 1 : 0);
    }

    /// <summary>The heroes that the player has. The array is kept until one joins them: copy it before you change it.</summary>
    public HeroModel[] UnlockedValues => unlockedValues.Value;

    /// <summary>The heroes with a place in the squad. Only they have levels of their own.</summary>
    public HeroModel[] Squad => squad.Value;

    /// <summary>The heroes of the battle. The array is kept until they change: copy it before you change it.</summary>
    public HeroModel[] CurrentSessionPlayerTeam => currentSessionPlayerTeam.Value;

    public bool IsSessionTeamDead => Array.TrueForAll(CurrentSessionPlayerTeam, static hero => hero.IsDead);

    /// <summary>The hero that the player controls. It may be one that a mission only lends.</summary>
    public HeroModel? Selected => selected.Value;

    /// <summary>Counts the barricades of all heroes that the player has.</summary>
    public int DestroyedBarricades => destroyedBarricades.Value;

    public int LowerHalfHealthHeroes => lowerHalfHealthHeroes.Value;

    /// <summary>The number of the ability that became ready last.</summary>
    public int AbilityReadyCounter => abilityReadyCounter.Value;

    public BigDouble SessionTeamPowerRating => sessionTeamPowerRating.Value;

    /// <summary>Whether the player can train any hero of the battle now.</summary>
    public bool IsTrainingAvailableToSessionTeam => Array.Exists(CurrentSessionPlayerTeam, static hero => hero.IsTrainingAvailable);

    /// <summary>Whether the player can raise the tier of any hero now and has been shown how.</summary>
    public bool AnyTierUpAvailable => anyTierUpAvailable.Value;

    /// <summary>The first hero with a key, won or not.</summary>
    public HeroModel? GetByKey(string heroKey) => EnumerateByKey(heroKey).FirstOrDefault();

    /// <summary>The strongest hero with a key that the player has.</summary>
    public HeroModel? SelectByPower(string heroKey) => UnlockedValues.Where(hero => hero.Key == heroKey).MaxBy(static hero => hero.PowerRating);

    /// <summary>The strongest hero of each key, the best first. Keys without a hero of the player are left out.</summary>
    public List<HeroModel> SelectByPowerAll(IEnumerable<string> heroKeys) =>
        [.. heroKeys.Select(SelectByPower).OfType<HeroModel>().OrderByDescending(static hero => hero.PowerRating)];

    /// <summary>The heroes whom the places of a list name. Empty places and heroes who are gone are left out.</summary>
    internal IReadOnlyList<HeroModel> FindAll(IEnumerable<string?> guids) =>
        [.. guids.Select(guid => guid != null && TryGetByGuid(guid, out var hero) ? hero : null).OfType<HeroModel>()];

    /// <summary>Lets the boosts of a row act on a hero until the lifetime ends, while the condition holds.</summary>
    public void RegisterBoost(
        string guid, Lifetime lifetime, HeroBoostsDef boostsDef, FormulaContext<BigDouble> ctx, BoostInfo info, Computed<bool> enabled)
    {
        // There may be hundreds of buffs, so the boost is bound to the one hero instead of watching all of them.
        if (TryGetByGuid(guid, out var hero))
            hero.RegisterBoost(lifetime, boostsDef, ctx, info, enabled);
        else
            RegisterBoostOfNewcomer(guid, lifetime, boostsDef, ctx, info, enabled);
    }

    /// <summary>Lets the boosts of a row act on all heroes with a key until the lifetime ends, on each while the condition holds.</summary>
    public void RegisterBoostByKey(
        string key, Lifetime lifetime, HeroBoostsDef boostsDef, FormulaContext<BigDouble> ctx, BoostInfo info, Func<HeroModel, bool>? stateEnabled = null) =>
        RegisterBoost(hero => hero.Key == key, lifetime, boostsDef, ctx, info, stateEnabled);

    /// <summary>Lets the boosts of a row act on all heroes with a weapon until the lifetime ends, on each while the condition holds.</summary>
    public void RegisterBoostsByWeapon(
        string weaponKey, Lifetime lifetime, HeroBoostsDef boostsDef, FormulaContext<BigDouble> ctx, BoostInfo info,
        Func<HeroModel, bool>? stateEnabled = null) =>
        RegisterBoost(hero => hero.WeaponKey == weaponKey, lifetime, boostsDef, ctx, info, stateEnabled);

    // A method of its own, because its caller would otherwise allocate the closure on every call.
    void RegisterBoostOfNewcomer(
        string guid, Lifetime lifetime, HeroBoostsDef boostsDef, FormulaContext<BigDouble> ctx, BoostInfo info, Computed<bool> enabled) =>
        RegisterBoost(hero => hero.Guid == guid, lifetime, boostsDef, ctx, info, _ => enabled.Value);

    void RegisterBoost(
        Predicate<HeroModel> isMeant, Lifetime lifetime, HeroBoostsDef boostsDef, FormulaContext<BigDouble> ctx, BoostInfo info,
        Func<HeroModel, bool>? stateEnabled) =>
        ProcessEach(lifetime, hero =>
        {
            if (isMeant(hero))
                RegisterBoost(hero, lifetime, boostsDef, ctx, info, stateEnabled);
        });

    static void RegisterBoost(
        HeroModel hero, Lifetime lifetime, HeroBoostsDef boostsDef, FormulaContext<BigDouble> ctx, BoostInfo info, Func<HeroModel, bool>? stateEnabled) =>
        hero.RegisterBoost(lifetime, boostsDef, ctx, info, stateEnabled == null ? null : new Computed<bool>(lifetime, () => stateEnabled(hero)));
}

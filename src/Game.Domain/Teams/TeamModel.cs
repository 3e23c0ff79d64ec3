using Game.Domain.Heroes;

namespace Game.Domain.Teams;

public sealed class TeamModel : Model<TeamDef, TeamData>
{
    [Inject] readonly HeroesModel heroesModel;
    [Inject] readonly SquadSlotsModel squadSlots;

    readonly Computed<IReadOnlyList<TeamSlotModel>> slots;
    readonly Computed<IReadOnlyList<HeroModel>> heroes;
    readonly Computed<IReadOnlySet<string>> heroesLookup;

    public TeamModel(Lifetime lifetime, TeamDef def, TeamData data) : base(lifetime, def, data)
    {
        slots = new(lifetime, CreateSlots);
        heroes = new(lifetime, FindHeroes);
        heroesLookup = new(lifetime, () => Heroes.Select(static hero => hero.Guid).ToHashSet());
    }

    public string Key => Def.key;
    public int MaxSize => Def.maxSize;
    public bool IsMainTeam => Def.isMainTeam;
    public bool CanEdit => Def.canEdit;
    public IReadOnlyList<string> AlwaysEquipHeroes => Def.alwaysEquipHeroes;

    public IReadOnlyList<TeamSlotModel> Slots => slots.Value;

    public IReadOnlyList<HeroModel> Heroes => heroes.Value;

    /// <summary>The guids of the heroes.</summary>
    public IReadOnlySet<string> HeroesLookup => heroesLookup.Value;

    /// <summary>One hero is enough to set out.</summary>
    public bool TeamIsComplete => Heroes.Count > 0;

    public BigDouble PowerRating => SumPower(Heroes);

    public bool TeamMaxSizeReached => Heroes.Count >= MaxSize;

    /// <summary>Whether a place is free, and somebody is there whom the player could put into it.</summary>
    public bool HasFreePlace => CanEdit && !TeamMaxSizeReached && Array.Exists(heroesModel.UnlockedValues, IsValidToAdd);

    /// <summary>Whether <see cref="EquipBestTeamCommand"/> would make the team stronger. A higher tier alone doesn't, if somebody has better gear or a better burst.
    /// Newcomers count with their present level, which is never above that of the place they take.</summary>
    public bool CanBeStronger
    {
        get
        {
            var best = FindBest();
            return SumPower(best.Except(Heroes)) > SumPower(Heroes.Except(best));
        }
    }

    public bool IsInTeam(string heroGuid) => HeroesLookup.Contains(heroGuid);

    /// <summary>Whether the hero has the weapon that the team asks for.</summary>
    public bool IsValid(HeroModel hero) => Def.requireWeaponType == null || hero.WeaponType.ToString() == Def.requireWeaponType;

    public bool IsValidToAdd(HeroModel hero) => !IsInTeam(hero.Guid) && IsValid(hero);

    /// <summary>The heroes of the highest tiers. Among equals those stay who are in the team.</summary>
    internal HeroModel[] FindBest() =>
        [.. heroesModel.UnlockedValues.Where(IsValid).OrderByDescending(static hero => hero.Tier).ThenByDescending(hero => IsInTeam(hero.Guid)).Take(Slots.Count)];

    static double SumPower(IEnumerable<HeroModel> heroes) => heroes.Sum(static hero => hero.PowerRating.ToDoubleUnsafe());

    IReadOnlyList<TeamSlotModel> CreateSlots() => [.. Data.Slots.Lookup.Select(slot => new TeamSlotModel(Lifetime, slot, Def, squadSlots))];

    IReadOnlyList<HeroModel> FindHeroes() => heroesModel.FindAll(Slots.Select(static slot => slot.HeroGuid));
}

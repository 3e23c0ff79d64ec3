using Game.Domain.Teams;
using Velmora.ExpressionParser;

namespace Game.Domain.Heroes;

/// <summary>The places of the squad.</summary>
public sealed class SquadSlotsModel : KeyedSingleInstanceModel<SquadSlotDef, SquadSlotData, SquadSlotModel>
{
    [Inject] readonly HeroesModel heroesModel;
    [Inject] readonly TeamsModel teamsModel;

    readonly Computed<int> minimumLvl;
    readonly Computed<bool> anyLevelUpAvailable;
    readonly Computed<bool> canFillEmptySlots;

    public SquadSlotsModel(Lifetime lifetime, LookupCollection<SquadSlotDef> defs, GameData gameData, AppSharedFormulaContext appSharedFormulaContext)
        : base(lifetime, defs, gameData.SquadSlots.Lookup)
    {
        minimumLvl = new(lifetime, () => Math.Max(1, Values.Where(static slot => slot.IsOccupied).Select(static slot => slot.Lvl).DefaultIfEmpty().Min()));
        anyLevelUpAvailable = new(lifetime, () => Values.Any(static slot => slot.IsLevelUpAvailable));
        canFillEmptySlots = new(lifetime, () => FindFreeHeroes().Any() && teamsModel!.CampaignTeam.Slots.Any(static slot => slot.IsFree));
        appSharedFormulaContext.RegisterVariable("level_up_available", () => AnyLevelUpAvailable ? 1 : 0);
    }

    /// <summary>The lowest level among the places that are taken.</summary>
    public int MinimumLvl => minimumLvl.Value;

    public bool AnyLevelUpAvailable => anyLevelUpAvailable.Value;

    /// <summary>Whether <see cref="FillEmptySquadSlotsCommand"/> would place anyone.</summary>
    public bool CanFillEmptySlots => canFillEmptySlots.Value;

    /// <summary>The heroes of the player who stand neither in the squad nor in the campaign team.</summary>
    internal IEnumerable<HeroModel> FindFreeHeroes() =>
        heroesModel.UnlockedValues.Where(hero => !hero.InSquad && !teamsModel.CampaignTeam.IsInTeam(hero.Guid));
}

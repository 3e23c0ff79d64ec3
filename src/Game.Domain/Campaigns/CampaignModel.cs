using Game.Domain.Locations;

namespace Game.Domain.Campaigns;

/// <summary>A chapter of the story: the missions of one hub map.</summary>
public sealed class CampaignModel : Model<CampaignDef, CampaignData>
{
    // The first chapter begins with the game itself.
    const int FirstIntroducedOrder = 2;

    [Inject] readonly LocationsModel locations;

    readonly Computed<IReadOnlyList<LocationModel>> missions;
    readonly Computed<LocationModel?> current;

    public CampaignModel(Lifetime lifetime, CampaignDef def, CampaignData data) : base(lifetime, def, data)
    {
        missions = new(lifetime, FindMissions);
        current = new(lifetime, FindCurrent);
    }

    public string Key => Def.key;

    public string Scene => Def.scene;

    public int Order => Def.order;

    public bool WasIntroduced => Data.WasIntroduced.Value || Order < FirstIntroducedOrder;

    /// <summary>Whether the player has finished the chapter, not only won its missions.</summary>
    public bool IsFinished => Data.Completed.Value > 0;

    /// <summary>The missions in the order of their numbers.</summary>
    public IReadOnlyList<LocationModel> Locations => missions.Value;

    /// <summary>The mission to play next; after the last one, the last one.</summary>
    public LocationModel? Current => current.Value;

    public bool AllMissionsCompletedWithoutVictory => Locations.All(static location => location.IsCompletedOnce);

    /// <summary>Whether the player has also seen on the map that the missions are won.</summary>
    public bool AllMissionsCompleted =>
        Locations.All(static location => location.IsCompletedOnce && (location.IsVictoryShown || location.IsEncountered));

    IReadOnlyList<LocationModel> FindMissions() =>
        [.. locations.Values.Where(location => location.CampaignKey == Key).OrderBy(static location => location.LevelNumber)];

    // A mission whose enemies the player has met on the map comes before earlier missions.
    LocationModel? FindCurrent() =>
        Locations.FirstOrDefault(static location => !location.IsCompletedOnce && location.IsEncountered)
        ?? Locations.FirstOrDefault(static location => !location.IsCompletedOnce)
        ?? Locations.LastOrDefault();
}

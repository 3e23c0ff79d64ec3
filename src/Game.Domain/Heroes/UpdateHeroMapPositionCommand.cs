using System.Numerics;
using Game.Domain.Campaigns;
using Game.Domain.Locations;

namespace Game.Domain.Heroes;

/// <summary>Places the hero of the hub map: in front of the open mission that the player has met, or else where the last won mission was.</summary>
public readonly record struct UpdateHeroMapPositionCommand : ICommand;

sealed class UpdateHeroMapPositionCommandHandler(HeroesModel heroes, CampaignsModel campaigns) : ICommandHandler<UpdateHeroMapPositionCommand>
{
    // The enemies stand in a circle around the mission; the hero stays outside of it.
    const float DistanceInRadii = 1.25f;

    public void Execute(CommandContext context, UpdateHeroMapPositionCommand command)
    {
        if (heroes.GetByKey(CoreConstants.Heroes.John) is { } hero && campaigns.Current is { } campaign)
            hero.Data.MapPosition.Value = FindPosition(campaign.Locations);
    }

    static Vector3 FindPosition(IReadOnlyList<LocationModel> missions)
    {
        if (missions.FirstOrDefault(static mission => mission is { IsEncountered: true, IsVictoryShown: false }) is { } open)
            return open.MapPosition - Vector3.UnitZ * open.Def.spawnRadius * DistanceInRadii;
        return missions.LastOrDefault(static mission => mission.IsCompletedAtMap)?.MapPosition ?? Vector3.Zero;
    }
}

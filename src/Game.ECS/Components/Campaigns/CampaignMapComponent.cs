using Game.ECS.Scripts;

namespace Game.ECS.Components.Campaigns;

/// <summary>The road of the chapter that the hub shows.</summary>
public struct CampaignMapComponent : ISingletonComponent
{
    public TunnelMapGenerator generator;
}

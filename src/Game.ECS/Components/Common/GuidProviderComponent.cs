namespace Game.ECS.Components.Common;

/// <summary>The guid of the model behind a hero or a unit.</summary>
public struct GuidProviderComponent
{
    public string guid;
}

namespace Game.ECS.Components.Common;

/// The guid of the model behind a hero or a unit.
public struct GuidProviderComponent
{
    public string guid;
}

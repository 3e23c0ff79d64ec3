namespace Game.ECS.Components.Locations;

/// Where units flee to.
public struct StealthMissionEscapeSpotComponent
{
    public Transform root;
}

public sealed class StealthMissionEscapeSpotProvider : Provider<StealthMissionEscapeSpotComponent>
{
    protected override void OnInitialised() => Value.root ??= Transform;
}

/*
 * Describes an escape place by its transform; a null root becomes the provider's own Transform on
 * initialisation.
 */
namespace Game.ECS.Components.Locations;

/// <summary>Where units flee to.</summary>
public struct StealthMissionEscapeSpotComponent
{
    public Transform root;
}

public sealed class StealthMissionEscapeSpotProvider : Provider<StealthMissionEscapeSpotComponent>
{
    protected override void OnInitialised() => Value.root ??= Transform;
}

/*
 * Works once, in OnAwake: it finds the MapGenerator on the scene object named by the location's
 * template, runs the generating command with its segment counts, and hands it the location's Near,
 * Mid and Far.
 */
using Engine.Hosting;
using Game.Domain.Locations;
using Game.ECS.Scripts;

namespace Game.ECS.Systems.Locations;

/// <summary>Puts the street together before any other system of a battle looks at it.</summary>
public sealed class LocationGenerateSystem : SystemBase
{
    [Inject] readonly LocationsModel locationsModel;
    [Inject] readonly SceneTree scenes;

    public override void OnAwake()
    {
        var location = locationsModel.Current!;
        // A missing scene object and one without a MapGenerator both end here, before the command
        // that needs the map's counts.
        if (scenes.Find(location.TemplateName)?.Get<MapGenerator>() is not { } map)
        {
            Log.Error($"Map generator not found on the scene: {location.TemplateName}");
            return;
        }
        World.Execute(new GenerateLocationCommand(location.Key, map.NearSegmentsCount, map.MidSegmentsCount, map.FarSegmentsCount));
        map.Generate(location.Near, location.Mid, location.Far);
    }

    public override void OnUpdate(float deltaTime) { }
}

using System.Numerics;
using Engine.Animation;
using Engine.Cameras;
using Engine.Figures;
using Engine.Hosting;
using Engine.Scenes;
using Game.ECS;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Locations;
using Game.ECS.Components.Summons;
using Game.ECS.Scripts;

namespace Game.Gallery;

/// <summary>Draws the scenes to pictures, with somebody in them: each street in all its variants, in high and low quality; riddles as the sniper sees them; the road of each chapter; the stages of the menus.</summary>
sealed class SceneGallery(GameHost host, GalleryPictures pictures, string filter)
{
    const float RoadStep = 32;

    static readonly string[] Squad = ["Seventeen", "Lolly", "Marta", "John", "Veil"];
    static readonly string[] Barricades = ["Sofa", "MarketTable", "IronPlates", "Sandbags", "Wardrobe"];
    static readonly string[] Units = ["Trooper", "Shield", "Grenadier", "Marksman", "Medic", "Runner", "Jumper", "Banner"];

    readonly bool usualQuality = host.Screen.HighQuality;

    public async Task Draw()
    {
        foreach (var address in host.Assets.Addresses("scenes").Where(address => address.Contains(filter)))
        {
            var scene = host.Scenes.Load(host.Assets, address);
            if (scene.TryGet<MapGenerator>(out var map) && scene.Get<LocationProvider>()!.Value.heroPatrolPointsConfig is { Length: > 0 } stops)
                await DrawWalk(map, stops, address);
            else if (map is { NearSegmentsCount: 0 })
                await DrawRiddle(map, address);
            else if (map != null)
                await DrawStreet(map, address);
            else if (scene.GetInChildren<TunnelMapGenerator>() is { } road)
                await DrawRoad(road, address);
            else if (scene.TryGet<HeroPreviewCameraProvider>(out var stages))
            {
                await DrawStages(stages, address);
                await DrawSummon(scene.Get<SummonPreviewCameraProvider>()!.Value, address);
            }
            else
                await Draw(address);
            host.Screen.HighQuality = usualQuality;
            scene.Destroy();
        }
    }

    async Task DrawStreet(MapGenerator map, string address)
    {
        AddSquad(map.Object.Get<LocationProvider>()!.Value.playerSpawnPoints);
        var variants = Math.Max(map.NearSegmentsCount, Math.Max(map.MidSegmentsCount, map.FarSegmentsCount));
        for (var variant = 0; variant < variants; variant++)
        {
            map.Generate(variant, variant, variant);
            var units = AddUnits(map.Object);
            foreach (var isHigh in (bool[])[true, false])
                await DrawSquad(map, $"{address} {variant + 1}{(isHigh ? "" : " low")}", isHigh);
            units.Destroy();
            map.Cleanup();
        }
    }

    // Each stop as the hero sees it on the way there, from cover and while aiming, and the ride between the stops.
    async Task DrawWalk(MapGenerator map, PatrolPointConfig[] stops, string address)
    {
        map.Generate(0, 0, 0);
        foreach (var spot in host.Scenes.Track<StealthMissionSpawnSpotProvider>())
            host.Assets.Load<Prefab>("prefabs/Units/Sentry.prefab").Instantiate(spot.Transform.Position, spot.Transform.Rotation, map.Object);

        foreach (var stop in stops)
        {
            var place = stop.Transform;
            AddBody("John", place);
            var hero = host.Assets.Load<Prefab>("prefabs/Heroes/Hero.prefab").Instantiate(place.Position, place.Rotation, map.Object).Get<HeroConfig>()!;
            hero.coverCamera.Object.Get<SquadView>()!.FrameCourt();
            await DrawThrough(hero.coverCamera, $"{address} {stop.pointNumber} cover");
            await DrawThrough(hero.aimCamera, $"{address} {stop.pointNumber} aim");
            await DrawThrough(stop.Object.GetInChildren<VirtualCamera>()!, $"{address} {stop.pointNumber} look");
        }
    }

    async Task DrawRiddle(MapGenerator map, string address)
    {
        map.Generate(0, 0, 0);
        foreach (var spot in host.Scenes.Track<StealthMissionSpawnSpotProvider>())
        {
            var unit = spot.Value.specificUnit!.Contains("Civilian") ? "Civilian" : "Collector";
            host.Assets.Load<Prefab>($"prefabs/Units/{unit}.prefab").Instantiate(spot.Transform.Position, spot.Transform.Rotation, map.Object);
        }
        await Draw(address);
    }

    async Task DrawThrough(VirtualCamera view, string name)
    {
        var camera = Camera.FindMain(host.Scenes)!;
        camera.Transform.Place(view.Transform.Position, view.Transform.Rotation);
        camera.FieldOfView = view.FieldOfView;
        await Draw(name);
    }

    // Over all barricades, over the shoulder of the hero in the middle, and past that hero at the last enemy.
    async Task DrawSquad(MapGenerator map, string name, bool isHigh)
    {
        host.Screen.HighQuality = isHigh;
        await Draw($"{name} cover");
        var camera = Camera.FindMain(host.Scenes)!;
        var spot = map.Object.Get<LocationProvider>()!.Value.playerSpawnPoints[2].Transform;
        var hero = host.Assets.Load<Prefab>("prefabs/Heroes/Hero.prefab").Instantiate(spot.Position, spot.Rotation, map.Object);
        var (aim, follow) = (hero.Get<HeroConfig>()!.aimCamera, hero.Get<HeroConfig>()!.followCamera);
        var (position, rotation, fieldOfView) = (camera.Transform.Position, camera.Transform.Rotation, camera.FieldOfView);
        await DrawThrough(aim, $"{name} aim");
        follow.Transform.Rotation = (map.Object.Find("Units")!.Children[^1].Transform.Position - follow.Transform.Position).ToRotation();
        if (isHigh)
            await DrawThrough(follow, $"{name} follow");
        camera.Transform.Place(position, rotation);
        camera.FieldOfView = fieldOfView;
        hero.Destroy();
    }

    async Task DrawRoad(TunnelMapGenerator road, string address)
    {
        road.Generate();
        var camera = Camera.FindMain(host.Scenes)!.Transform;
        for (var number = 1; (number - 1) * RoadStep < road.stepOffset * road.generatedSegments.Count; number++)
        {
            road.UpdateCulling(camera.Position, 30);
            await Draw($"{address} {number}");
            camera.Position += new Vector3(0, 0, RoadStep);
        }
    }

    async Task DrawStages(HeroPreviewCameraProvider stages, string address)
    {
        foreach (var stage in (HeroPreviewRoot[])[stages.Value.heroStatsRoot, stages.Value.missionCompletedRoot, stages.Value.missionFailedRoot, stages.Value.heroFirstPreviewRoot])
            foreach (var background in Enum.GetValues<BackgroundTypes>())
            {
                stage.Object.Active = stage.camera.Enabled = true;
                stage.bg.Recipe = stage.BackgroundDict[background];
                stage.pedestal.Tint = stage.Colors[background];
                var hero = AddBody(Squad[(int)background * 2 + 1], stage.root);
                hero.SetLayerOfAll(GameLayers.Preview);
                var animator = hero.Get<Animator>()!;
                animator.SetLayerWeight(animator.FindLayer("Preview"), 1);
                animator.SetFloat("Preview_AR", 1);
                var picture = host.Canvas.Column.Add(new CameraPicture { Camera = stage.camera });
                await Draw($"{address} {stage.Object.Name} {background}");
                picture.Destroy();
                hero.Destroy();
                stage.Object.Active = false;
            }
    }

    // The box shut, half open and open.
    async Task DrawSummon(SummonPreviewCameraComponent stage, string address)
    {
        stage.parentObject.Active = stage.camera.Enabled = true;
        var box = host.Assets.Load<Prefab>("prefabs/Misc/Summon Box.prefab").Instantiate(stage.root.Object);
        box.SetLayerOfAll(GameLayers.Preview);
        var picture = host.Canvas.Column.Add(new CameraPicture { Camera = stage.camera });
        foreach (var progress in (float[])[0, 0.5f, 1])
        {
            box.GetInChildren<Animator>()!.SetFloat("OpenProgress", progress);
            stage.openSequencer.SetBool("IsOpening", progress > 0);
            box.Get<SummonPreviewConfig>()!.openParticle.Play();
            await Draw($"{address} {stage.parentObject.Name} {progress:0%}");
        }
        picture.Destroy();
        stage.parentObject.Active = false;
    }

    void AddSquad(HeroSpawnPointConfig[] places)
    {
        for (var i = 0; i < places.Length; i++)
        {
            var animator = AddBody(Squad[i], places[i].Transform).Get<Animator>()!;
            animator.SetFloat("IdleToAim", i % 2 == 0 ? 1 : 0);
            animator.AimTarget = new Vector3(places[i].Transform.Position.X / 2, 1.2f, 12);
            var barricade = host.Assets.Load<Prefab>($"prefabs/Barricades/{Barricades[i]}.prefab").Instantiate(places[i].Object);
            barricade.Transform.LocalPosition = places[i].barricadeOffsetPosition;
        }
    }

    SceneObject AddBody(string hero, Transform place)
    {
        var body = host.Assets.Load<Prefab>($"prefabs/HeroSkins/{hero}.prefab").Instantiate(place.Position, place.Rotation, host.Scenes.ActiveScene);
        body.Get<Figure>()!.ShowsHeld = true;
        return body;
    }

    SceneObject AddUnits(SceneObject street)
    {
        var units = new SceneObject("Units", street);
        var number = 0;
        foreach (var spot in host.Scenes.Track<ShootSpotProvider>())
            if (spot.Value is { flying: false, bossOnly: false })
                Add(Units[number++ % Units.Length], spot);
            else if (spot.Value.bossOnly == spot.Value.flying)
                Add(spot.Value.bossOnly ? "Helicopter" : "Drone", spot);
        return units;

        void Add(string unit, ShootSpotProvider spot)
        {
            var made = host.Assets.Load<Prefab>($"prefabs/Units/{unit}.prefab").Instantiate(spot.Transform.Position, spot.Transform.Rotation, units);
            var animator = made.Get<Animator>()!;
            foreach (var parameter in (ReadOnlySpan<string>)["CrouchToStand", "PatrolToNormal", "IsAiming"])
                animator.SetFloat(parameter, 1);
            animator.AimTarget = new Vector3(0, 1.1f, -6);
        }
    }

    async Task Draw(string name)
    {
        await host.Screen.Prepare(host.Scenes.Root);
        await pictures.Take(name);
    }
}

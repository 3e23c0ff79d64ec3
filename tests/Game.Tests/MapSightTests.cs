/*
 * Tests lines of sight from the camera to grids of points, and reports what stands between. For
 * each campaign FindHidden loads the map into the one shared scene tree, has the tunnel generated,
 * waits for the meshes and then goes through the missions in order of level. Where more than a
 * quarter of a part's points are blocked, Describe looks for the recipe line to blame by building
 * the part of each line again and testing it alone.
 */
using System.Numerics;
using Engine.Assets;
using Engine.Cameras;
using Engine.Figures;
using Engine.Scenes;
using Game.Domain;
using Game.Domain.Definitions;
using Game.ECS.Scripts;
using Velmora.Collections;

namespace Game.Tests;

/// <summary>What the player sees of each mission on the hub's map: the hero, whom he fights, and the number.</summary>
[Trait("Checks", "Content")]
public sealed class MapSightTests : IDisposable
{
    // So much of each may be hidden.
    const float MostHidden = 0.25f;

    readonly AssetStore assets = GameContent.Open();
    readonly SceneTree scenes = new();
    readonly GameDef tables;

    public MapSightTests()
    {
        tables = new GameDef(new FuncEnumerableCache<TextAsset>(assets.Load<TextAsset>, () => assets.Addresses("Configs")));
        // Lets Describe load a recipe's address as plain text too, beside the FigureRecipe that
        // the same address gives.
        assets.Register(static file => new RecipeText(file));
    }

    public void Dispose() => scenes.Clear();

    /// <summary>
    /// Both places of the hero can yield the same sentence for one mission, so Distinct keeps it
    /// from being reported twice.
    /// </summary>
    [Fact]
    public void Nothing_on_the_map_hides_a_mission() => Faults.AssertNone(tables.Campaigns.Items.SelectMany(FindHidden).Distinct());

    IEnumerable<string> FindHidden(CampaignDef chapter)
    {
        scenes.Clear();
        var map = scenes.Load(assets, chapter.scene);
        // Has to come before the two Track calls. Their results are copied into arrays at once, so
        // the number plates and trial parts that are added later can't count as hiding anything.
        map.GetInChildren<TunnelMapGenerator>()!.Generate();
        var camera = map.Find("Fight Camera")!.Get<VirtualCamera>()!;
        Scenery[] scenery = [.. scenes.Track<Scenery>()];
        Figure[] figures = [.. scenes.Track<Figure>()];
        // Sight is tested against the meshes, so all of them must be ready before the first
        // mission is looked at.
        Draw([.. scenery.Select(static thing => thing.Prepare()), .. figures.Select(static thing => thing.Model!.Prepare())]);

        // The first mission has none before it, so the hero comes from the world's origin.
        var before = Vector3.Zero;
        foreach (var mission in tables.Locations.Items.Where(location => location.campaignKey == chapter.key).OrderBy(static location => location.levelNumber))
        {
            var place = new Vector3(mission.posX, 0, mission.posZ);
            var parts = new[] { ("the fight", PointsOfFight(place, mission.spawnRadius)), ("the number", PointsOfNumber(mission, place)) };
            // He comes from the mission before, and stands in front of this one when the game begins there.
            foreach (var way in (Vector3[])[Vector3.Normalize(before - place), -Vector3.UnitZ])
            {
                // With a radius of 2 he stands 2.6 from the middle, outside the circle that
                // PointsOfFight covers.
                var hero = place + way * mission.spawnRadius * 1.3f;
                // The eye moves with the hero, which is why the fight and the number are tested
                // again for each way.
                var eye = hero + camera.FollowOffset;
                foreach (var (part, points) in parts.Append(("the hero", PointsOfHero(hero))))
                {
                    // OfType also drops the nulls, which stand for points in plain sight.
                    var hiding = points.Select(point => FindBetween(eye, point)).OfType<Component>().ToArray();
                    // The hero has 81 points, so the limit is 20.25: 20 hidden points pass and 21
                    // are a fault. Only the thing that hides the most points is named.
                    if (hiding.Length > MostHidden * points.Length)
                        yield return Describe(hiding.CountBy(static thing => thing).MaxBy(static thing => thing.Value).Key, eye, points, $"hides {part} of {mission.key} on the map");
                }
            }
            before = place;
        }

        // Scenery is asked first, so a figure is blamed only for points that no scenery hides.
        Component? FindBetween(Vector3 eye, Vector3 point) =>
            Array.Find(scenery, thing => thing.IsBetween(eye, point)) ?? (Component?)Array.Find(figures, thing => IsBetween(thing, eye, point));
    }

    // Names the line of the recipe that puts the thing there. What is scattered has no such line.
    string Describe(Component hiding, Vector3 eye, Vector3[] points, string fault)
    {
        if (hiding is not Scenery piece)
            return $"{Faults.PlaceOf("prefabs/Road", ((Figure)hiding).Recipe!.Address)}: {fault}";
        var lines = TextLine.AllOf(assets.Load<RecipeText>(piece.Recipe!.Address).File);
        var most = lines.Select(line => (Line: line, Hidden: CountHidden(line))).MaxBy(static line => line.Hidden);
        // When no line hides a point by itself, the fault can name only the recipe's file.
        return most.Hidden > 0 ? most.Line.Fault(fault).Message : $"content/{piece.Recipe.Address}.txt: {fault}";

        // Builds the part of a "use" line as a child of the piece, so that place, turn and scale
        // count in the piece's own space. Other lines count as hiding nothing.
        int CountHidden(TextLine line)
        {
            // The road's middle is at x = 0, and a twin stands on its other side.
            Vector3[] sides = line.TryTake("~") ? [Vector3.One, new(-1, 1, 1)] : [Vector3.One];
            if (!line.TryTake("use"))
                return 0;
            var name = line.Word("a recipe");
            var part = new SceneObject(name);
            part.Transform.LocalPosition = line.Vector("a place");
            // Recipes give turns in degrees: "0 90 0" becomes a yaw of half pi.
            var turn = line.Vector("turn", Vector3.Zero) * (MathF.PI / 180);
            part.Transform.LocalRotation = Quaternion.CreateFromYawPitchRoll(turn.Y, turn.X, turn.Z);
            part.Transform.LocalScale = new Vector3(line.Number("scale", 1));
            var scenery = new Scenery { Recipe = assets.Load<FigureRecipe>(assets.Exists($"scenery/{name}") ? $"scenery/{name}" : name) };
            part.Add(scenery);
            part.SetParent(piece.Object, keepWorldPlace: false);
            Draw(scenery.Prepare());
            // Mirrors the line of sight instead of the part, which comes to the same: a twin at x
            // = -3 hides a point just when the part at x = 3 hides its mirror image. A point
            // hidden on both sides counts once.
            return points.Count(point => Array.Exists(sides, side => scenery.IsBetween(eye * side, point * side)));
        }
    }

    /// <summary>
    /// Sets up the real plate, so the digits stand where the prefab puts them. One digit gives 81
    /// points and two give 162; a digit without a recipe gives none. The plate stays in the scene
    /// until the next Clear.
    /// </summary>
    Vector3[] PointsOfNumber(LocationDef mission, Vector3 place)
    {
        var prefab = assets.Load<Prefab>(mission.bossOrder < mission.spawnCount ? CoreConstants.Prefabs.BOSS_MISSION_PLATE : CoreConstants.Prefabs.MISSION_PLATE);
        var plate = prefab.Instantiate(place, Quaternion.Identity, scenes.Root).Get<MissionPlate>()!;
        plate.SetNumber(mission.levelNumber);
        return [.. from digit in (Scenery[])[plate.tens, plate.ones] where digit.Recipe != null from point in Grid(new(-0.24f, 0.08f, -0.1f), new(0.24f, 0.9f, -0.1f)) select digit.Transform.Point(point)];
    }

    static Vector3[] PointsOfHero(Vector3 place) => [.. Grid(place + new Vector3(-0.35f, 0.3f, 0), place + new Vector3(0.35f, 2.4f, 0))];

    /// <summary>
    /// Cuts the square grid down to a circle: at radius 2 a corner is 2.83 from the middle and is
    /// dropped.
    /// </summary>
    static Vector3[] PointsOfFight(Vector3 place, float radius) =>
        [.. Grid(new(-radius, 1.2f, -radius), new(radius, 1.2f, radius)).Where(point => point.Flat().Length() <= radius).Select(point => place + point)];

    /// <summary>
    /// Gives 9 by 9 points, both ends included. The second step drives Y and Z together, so the
    /// grid is a flat patch: upright when both corners share Z, level when they share Y.
    /// </summary>
    static IEnumerable<Vector3> Grid(Vector3 from, Vector3 to)
    {
        const int Steps = 8;
        for (var x = 0; x <= Steps; x++)
            for (var y = 0; y <= Steps; y++)
                yield return from + (to - from) * new Vector3(x, y, y) / Steps;
    }

    /// <summary>
    /// Takes the line of sight into the figure's own space, where its mesh is. A figure without
    /// meshes, or with a place that can't be inverted, hides nothing.
    /// </summary>
    static bool IsBetween(Figure thing, Vector3 eye, Vector3 point) =>
        thing.TryGetMeshes(out var near, out _) && Matrix4x4.Invert(thing.Place, out var inside) && near.IsBetween(Vector3.Transform(eye, inside), Vector3.Transform(point, inside));

    static void Draw(params Task[] meshes) => Task.WaitAll(meshes);

    sealed record RecipeText(AssetFile File);
}

/*
 * Draws sheets of figures, buffs and scenery with one camera that looks at a grid of three columns
 * and four rows. Draw sets up the room with its light, then goes through the prefabs and asset
 * families whose addresses contain the filter. Each sheet puts its things on the places that Place
 * gives, waits for their models, takes the picture and clears them away. As all sheets use the
 * same places, they must be drawn one after another.
 */
using System.Numerics;
using Engine.Animation;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Figures;
using Engine.Hosting;
using Engine.Scenes;
using Game.ECS.Scripts;

namespace Game.Gallery;

/// <summary>Draws every figure in all poses, one picture each, and sheets of what buffs look like and of everything that streets are made of.</summary>
sealed class FigureGallery(GameHost host, GalleryPictures pictures, string filter)
{
    const int Columns = 3;
    const int Rows = 4;

    static readonly string[] Families =
        ["scenery/Houses", "scenery/Walls", "scenery/Props", "scenery/Plants", "scenery/Stones", "scenery/Camp", "scenery/Map", "scenery/Sky", "figures/Cover", "figures/Gifts"];

    /// <summary>
    /// Width and height of one place in scene units; the camera, Place and the scaling of things
    /// all depend on it.
    /// </summary>
    static readonly Vector2 Cell = new(1.9f, 2.5f);

    /// <summary>
    /// One pose for each of the twelve places, row by row from the top left. A thirteenth would
    /// land below the view.
    /// </summary>
    static readonly Pose[] HeroPoses =
    [
        new("IdleToAim") { Turn = 180 }, new("IdleToAim"), new("Preview_AR") { Turn = 150 },
        new("IsInCover"), new("IsInCover") { Turn = 125 }, new("IdleToAim") { Turn = 90 },
        new("LoadMagazine"), new("LoadMagazine") { Turn = 125 }, new("IsPatrolMove", "MovementSpeed") { Turn = 125 },
        new("IsDead") { Turn = 90 }, new("Victory") { Turn = 180 }, new("IsPatrol") { Turn = 180 },
    ];

    /// <summary>
    /// Also twelve. A parameter left out isn't set, so most standing poses need both CrouchToStand
    /// and PatrolToNormal.
    /// </summary>
    static readonly Pose[] UnitPoses =
    [
        new("CrouchToStand", "PatrolToNormal") { Turn = 180 }, new("CrouchToStand", "PatrolToNormal"), new("PatrolToNormal") { Turn = 180 },
        new("CrouchToStand", "PatrolToNormal", "IsAiming") { Turn = 180 }, new("CrouchToStand", "PatrolToNormal", "IsAiming") { Turn = 90 }, new("PatrolToNormal") { Turn = 125 },
        new("CrouchToStand", "PatrolToNormal", "IsReload") { Turn = 180 }, new("CrouchToStand", "PatrolToNormal", "IsMoving", "MovementSpeed") { Turn = 125 }, new("IsPatrolMove") { Turn = 180 },
        new("CrouchToStand", "PatrolToNormal", "IsDead") { Turn = 90 }, new("CrouchToStand", "PatrolToNormal", "IsJumping") { Turn = 125 }, new("CrouchToStand", "PatrolToNormal", "HasWon") { Turn = 180 },
    ];

    /// <summary>
    /// Holds everything drawn here and is destroyed at the end of Draw, so an instance can draw
    /// only once.
    /// </summary>
    readonly SceneObject room = new("Gallery");

    public async Task Draw()
    {
        room.SetParent(host.Scenes.Root);
        AddLight();
        foreach (var address in host.Assets.Addresses("prefabs").Where(address => address.Contains(filter)))
            if (address.StartsWith("prefabs/HeroSkins/") || address.StartsWith("prefabs/Units/"))
                await DrawPoses(address);
        var effects = host.Assets.Addresses("prefabs").Where(address => address.StartsWith("prefabs/Buffs/") && address.Contains(filter));
        // Twelve go on a sheet: 14 buffs make "prefabs/Buffs 1" with 12 and "prefabs/Buffs 2" with
        // 2.
        foreach (var (number, sheet) in effects.Chunk(Columns * Rows).Index())
            await DrawBuffs(sheet, $"prefabs/Buffs {number + 1}");
        foreach (var family in Families)
        {
            // Addresses are asked for by the part before the slash and then narrowed to the
            // family. The slash at the end keeps out families whose names merely begin alike.
            var things = host.Assets.Addresses(family.Split('/')[0]).Where(address => address.StartsWith($"{family}/") && address.Contains(filter));
            foreach (var (number, sheet) in things.Chunk(Columns * Rows).Index())
                await DrawThings(sheet, $"{family} {number + 1}");
        }
        room.Destroy();
    }

    void AddLight()
    {
        var sun = new SceneObject("Sun", room);
        sun.Transform.Rotation = Quaternion.CreateFromYawPitchRoll(0.9f, 0.7f, 0);
        sun.Add<Light>();
        sun.Add(new Sky { HazeDensity = 0, Horizon = Colour.Parse("#6F8FA0"), HorizonAhead = Colour.Parse("#7F9DAA") });
        var camera = new SceneObject("Camera", room);
        const float Distance = 60;
        // The grid is 10 units high, so its middle lies at 5. The camera stands 10 above that and
        // 60 away, and the tilt of 10 / 60 radians brings its view back down to about the middle.
        camera.Transform.Position = new Vector3(0, Cell.Y * Rows / 2 + 10, -Distance);
        camera.Transform.Rotation = Quaternion.CreateFromYawPitchRoll(0, 10 / Distance, 0);
        // The field just covers the four rows: 2 x atan(5 / 60) is about 9.5 degrees. So narrow a
        // view from so far keeps perspective from distorting the outer cells much.
        camera.Add(new Camera { Order = 100, FieldOfView = 2 * MathF.Atan(Cell.Y * Rows / 2 / Distance) * 180 / MathF.PI });
    }

    async Task DrawPoses(string address)
    {
        var prefab = host.Assets.Load<Prefab>(address);
        var shown = new SceneObject("Poses", room);
        var isHero = address.Contains("/HeroSkins/");
        var poses = isHero ? HeroPoses : UnitPoses;
        for (var i = 0; i < poses.Length; i++)
        {
            var made = prefab.Instantiate(Place(i), Quaternion.CreateFromYawPitchRoll(poses[i].Turn * MathF.PI / 180, 0, 0), shown);
            // A prefab without a figure or recipe gives no picture at all; the first copy already
            // shows it.
            if (!made.TryGet<Figure>(out var figure) || figure.Recipe == null)
            {
                shown.Destroy();
                return; // only what others build on
            }
            // Only ever switches the weapon on, so a unit keeps its own setting.
            figure.ShowsHeld |= isHero; // heroes' weapons are objects of their own
            var animator = made.Get<Animator>()!;
            // Dividing by Rest makes this value times Rest come to one half, whatever Rest is.
            animator.SetFloat("Reloading", 0.5f / GalleryPictures.Rest); // half done on the picture
            foreach (var layer in (ReadOnlySpan<string>)["Reload", "Move", "Preview"])
                if (layer != "Preview" || poses[i].Parameters.Contains("Preview_AR"))
                    animator.SetLayerWeight(animator.FindLayer(layer), 1);
            foreach (var parameter in poses[i].Parameters)
                animator.SetFloat(parameter, 1);
        }
        // All models must be ready before Size can measure their meshes below.
        await Task.WhenAll([.. shown.Children.Select(made => made.Get<Figure>()!.Model!.Prepare())]);
        foreach (var made in shown.Children)
            made.Transform.LocalScale = new Vector3(MathF.Min(1, 1.2f / Size(made.Get<Figure>()!)));
        await pictures.Take(address);
        shown.Destroy();
    }

    // Shows each buff on an enemy who has had it for a while.
    async Task DrawBuffs(string[] addresses, string name)
    {
        var shown = new SceneObject("Buffs", room);
        for (var i = 0; i < addresses.Length; i++)
        {
            var body = host.Assets.Load<Prefab>("prefabs/Units/Trooper.prefab").Instantiate(Place(i), Quaternion.CreateFromYawPitchRoll(2.6f, 0, 0), shown).Get<Figure>()!;
            // The body's model is prepared before the effect is attached to it.
            await body.Model!.Prepare();
            // The effect becomes a child of the body, so destroying the sheet removes both.
            var effect = host.Assets.Load<Prefab>(addresses[i]).Instantiate(body.Transform.Position, body.Transform.Rotation, body.Object);
            // A buff may have particles, a skin, a glow or several of them; what it lacks is
            // skipped.
            effect.Get<ParticlesShape>()?.SetBody(body);
            if (effect.Get<SkinEffect>() is { } skin)
                (body.Tint, body.Outlined) = (skin.color, !skin.disableOutline);
            if (effect.Get<OutlineEffect>() is { } glow)
                body.Coat = new Coat { Glow = glow.color, GlowStrength = glow.strength, GlowPower = glow.power, Line = glow.color };
        }
        await pictures.Take(name);
        shown.Destroy();
    }

    // Large things are made small, so that a tower and a tyre fit on one sheet.
    async Task DrawThings(string[] addresses, string name)
    {
        var shown = new SceneObject("Things", room);
        for (var i = 0; i < addresses.Length; i++)
        {
            var made = new SceneObject(addresses[i], shown);
            var scenery = made.Add(new Scenery { Recipe = host.Assets.Load<FigureRecipe>(addresses[i]) });
            // The mesh exists only after this, and the measuring below relies on it.
            await scenery.Prepare();
            scenery.TryGetMeshes(out var mesh, out _);
            var size = mesh!.Max - mesh.Min;
            // The diagonal of the base has to fit the width, so that no turn makes the thing too
            // wide; a fifth is left as margin. A thing of 3 by 4 and 5 high gives 0.8 x min(1.9 /
            // 5, 2.5 / 5) = 0.304. Small things are enlarged in the same way.
            var scale = 0.8f * MathF.Min(Cell.X / new Vector2(size.X, size.Z).Length(), Cell.Y / size.Y);
            var turn = Quaternion.CreateFromYawPitchRoll(2.6f, 0, 0);
            // The middle of the underside, in the mesh's own coordinates, which need not be its
            // origin.
            var foot = new Vector3(mesh.Min.X + size.X / 2, mesh.Min.Y, mesh.Min.Z + size.Z / 2);
            made.Transform.LocalScale = new Vector3(scale);
            // Taking away the scaled and turned foot puts the middle of the underside exactly on
            // the place.
            made.Transform.Place(Place(i) - Vector3.Transform(foot * scale, turn), turn);
        }
        await pictures.Take(name);
        shown.Destroy();
    }

    // A giant takes no more room than a hero.
    static float Size(Figure figure)
    {
        // Needs a prepared model. The result is half the diagonal of the mesh's box at the
        // figure's scale: 0.6 by 1.8 by 0.9 gives 2.1 / 2 = 1.05. TransformNormal leaves out the
        // figure's position, which would spoil a length.
        figure.Model!.TryGetMeshes(out var mesh, out _);
        return Vector3.TransformNormal(mesh!.Max - mesh.Min, figure.Place).Length() / 2;
    }

    /// <summary>
    /// Counts from the top left, with x centred on 0. Number 0 gives (-1.9, 7.7) and number 4, the
    /// middle of the second row, gives (0, 5.2). The 0.2 lifts the feet off the cell's lower edge.
    /// </summary>
    static Vector3 Place(int number) => new((number % Columns - (Columns - 1) / 2f) * Cell.X, (Rows - 1 - number / Columns) * Cell.Y + 0.2f, 0);

    /// <summary>
    /// The animator parameters that make up a pose; each is set to 1.
    /// </summary>
    sealed record Pose(params string[] Parameters)
    {
        /// <summary>Degrees; with 0 we see the back.</summary>
        public float Turn { get; init; }
    }
}

/*
 * Draws one sheet that pairs each hero's card with a live view of the hero's model. Draw builds a
 * page of cells on the canvas and a room in the scene, and Pose puts each hero with a camera of
 * its own into that room. The cell shows what that camera sees. Once the sheet has been taken,
 * page and room are destroyed.
 */
using System.Numerics;
using Engine.Animation;
using Engine.Assets;
using Engine.Cameras;
using Engine.Canvas;
using Engine.Canvas.Art;
using Engine.Canvas.Pictures;
using Engine.Drawing;
using Engine.Figures;
using Engine.Hosting;
using Engine.Scenes;
using Game.Domain;
using Game.Domain.Definitions;
using Velmora.Collections;
using Velmora.DirtyDataEditor;

namespace Game.Gallery;

/// <summary>Draws the faces of all heroes on one sheet, each below the card of the same hero: both must plainly be one person.</summary>
sealed class FaceGallery(GameHost host, GalleryPictures pictures, string filter)
{
    const string Name = "Faces";
    const int Columns = 4;

    static readonly Vector2 Card = new(206, 240);
    static readonly Vector2 Face = new(250, 210);

    // So far apart that no camera sees its neighbour.
    static readonly Vector3 Room = new(40, 0, 0);

    public async Task Draw()
    {
        // The filter must be a part of the sheet's name, in the same case: "Face" draws it, "face"
        // doesn't.
        if (!Name.Contains(filter))
            return;
        var room = new SceneObject(Name);
        room.SetParent(host.Scenes.Root);
        var sun = new SceneObject("Sun", room);
        sun.Transform.Rotation = Quaternion.CreateFromYawPitchRoll(-0.75f, 0.75f, 0);
        sun.Add<Light>();
        new SceneObject("Camera", room).Add(new Camera { Order = 100, ShowsSky = false });

        var art = host.Assets.Load<Theme>(Theme.Address).Pictures;
        var page = host.Canvas.Column.Add(new Element());
        page.Add(new Backdrop()).Add(new Picture(art) { Key = "page/blue" });
        var sheet = page.Add(new Grid { Columns = Columns, Gap = 8, LineGap = 16, Align = Alignment.Centre });
        var tables = new AddressableCache<TextAsset>(host.Assets);
        // The tables must be loaded before the lookup below can read the heroes.
        await tables.Preload("Configs", loadOnDemand: true);
        foreach (var (number, hero) in tables.GetRequiredLookup<HeroDef>(CoreConstants.Configs.HEROES, static def => def.key).Items.Index())
        {
            var cell = sheet.Add(new Column { Width = Face.X, Height = Extent.Content, Align = Alignment.Centre });
            cell.Add(new Picture(art) { Width = Card.X, Height = Card.Y, Key = $"hero/{hero.key}" });
            // Numbers start at 0, so the first hero stands at x = 40 and the second at x = 80.
            cell.Add(new CameraPicture { Width = Face.X, Height = Face.Y, Camera = await Pose(hero, room, Room * (number + 1)) });
        }
        // The picture needs the cameras and their models, so both stay alive until it has been
        // taken.
        await pictures.Take(Name);
        page.Destroy();
        room.Destroy();
    }

    async Task<Camera> Pose(HeroDef hero, SceneObject room, Vector3 place)
    {
        // Half a turn makes the hero face the camera, which stands on the negative z side.
        var body = host.Assets.Load<Prefab>(hero.bodySkinPrefab).Instantiate(place, Quaternion.CreateFromYawPitchRoll(MathF.PI, 0, 0), room);
        body.Get<Figure>()!.ShowsHeld = true;
        var animator = body.Get<Animator>()!;
        // The preview pose needs both its layer at full weight and the parameter set below.
        animator.SetLayerWeight(animator.FindLayer("Preview"), 1);
        animator.SetFloat(hero.previewAnimation ?? "Preview_AR", 1);
        // Waits for the close model, so that the picture isn't taken before it is ready.
        await body.Get<Figure>()!.Model!.PrepareForClose();

        var eye = new SceneObject("Eye", room);
        // The camera stands 3 units off at the height of 1.45. With 18 degrees it sees about 0.95
        // units from top to bottom there (2 x 3 x tan 9°), which is enough for head and shoulders.
        eye.Transform.Position = place + new Vector3(0, 1.45f, -3);
        return eye.Add(new Camera { IsForPicture = true, ShowsSky = false, FieldOfView = 18 });
    }
}

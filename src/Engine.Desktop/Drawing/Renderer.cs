using System.Numerics;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Figures;
using Engine.Scenes;
using Raylib_cs;
using Mesh = Engine.Drawing.Mesh;

namespace Engine.Desktop.Drawing;

/// <summary>Draws the live scenes as the main camera sees them.</summary>
sealed class Renderer : IDisposable
{
    // What shines when a scene has no sun and no sky of its own.
    static readonly Light UsualSun = new();
    static readonly Sky UsualSky = new();
    static readonly Vector3 UsualSunDirection = Vector3.Normalize(new Vector3(0.66f, -0.70f, 0.48f));

    // How far a moving figure may reach out of the room that it takes at rest.
    const float FigureReach = 1.4f;

    // How many metres a picture of the menus' stages shows from bottom to top.
    const float StageHeight = 5;

    readonly Quality quality;

    // A figure has its finest mesh, or at least its near one, while the picture shows fewer metres than this from bottom to top at its place.
    readonly float closeUntil;
    readonly float nearUntil;

    readonly float fixedScale;
    readonly CameraPictures cameraPictures;
    readonly CardMeter? meter;
    readonly SolidPaint surface;
    readonly SolidPaint line;
    readonly SolidPaint halo;
    readonly SolidPaint shadow;
    readonly Paint sky;
    readonly Paint sprite;
    readonly EffectRenderer effects;
    readonly Paint[] inAir;
    readonly Picture picture;
    readonly ShadowMap mainShadows;
    readonly ShadowMap pictureShadows;
    readonly MeshStore meshes = new();
    readonly SceneryDrawing scenery;
    readonly Texture2D brushStrokes;
    readonly Raylib_cs.Mesh square = Raylib.GenMeshPlane(2, 2, 1, 1);
    readonly List<SolidItem> items = [];

    /// <summary>With a meter, the picture is as large as the graphics card can fill.</summary>
    public Renderer(Quality quality, CameraPictures cameraPictures, CardMeter? meter)
    {
        (this.quality, this.cameraPictures, this.meter) = (quality, cameraPictures, meter);
        (closeUntil, nearUntil) = quality switch { Quality.Low => (0, 3), Quality.Medium => (3.7f, 10), _ => (4.5f, 15) };
        surface = new SolidPaint("surface.frag", quality);
        line = new SolidPaint("line.frag", quality, "#define LINE");
        halo = new SolidPaint("halo.frag", quality, "#define LINE");
        shadow = new SolidPaint("shadow.frag", quality);
        sky = new Paint("sky.vert", "sky.frag", quality);
        sprite = new Paint("sprite.vert", "sprite.frag", quality);
        effects = new EffectRenderer(quality);
        inAir = [.. surface.All, .. line.All, sky, effects.Paint];
        fixedScale = quality switch { Quality.Low => 0.75f, Quality.Medium => 1, _ => 2 };
        picture = new Picture { Meter = meter };
        mainShadows = new ShadowMap(quality == Quality.Low ? 1024 : 2048);
        pictureShadows = new ShadowMap(1024);
        scenery = new SceneryDrawing(meshes, quality);
        surface.Texture = brushStrokes = BrushStrokes.Make(quality);
    }

    public void Draw(SceneTree scenes, Vector2 size)
    {
        meshes.NextFrame();
        cameraPictures.RemoveEnded();
        picture.Scale = cameraPictures.MainScale = meter?.Scale ?? fixedScale;
        foreach (var second in scenes.Track<Camera>())
            if (second.IsForPicture && second.PictureSize is { X: >= 1, Y: >= 1 } pictureSize)
            {
                Draw(scenes, second, cameraPictures.Get(second), pictureSize);
                second.PictureSize = Vector2.Zero; // until the interface shows it again
            }
        if (Camera.FindMain(scenes) is not { } camera)
        {
            Raylib.ClearBackground(Color.Black);
            return;
        }
        Draw(scenes, camera, picture, size);
        picture.Show();
    }

    /// <summary>Keeps the meshes of a figure on the graphics card while it is not seen, from the moment that they are made.</summary>
    public void KeepReady(FigureModel model, bool comesClose)
    {
        if (!model.TryGetMeshes(out var near, out var far))
            return;
        meshes.Get(far);
        meshes.Get(near);
        if (comesClose && closeUntil > 0 && model.Finest is { } finest)
            meshes.Get(finest);
    }

    public void Dispose()
    {
        foreach (var paint in (ReadOnlySpan<IDisposable>)[surface, line, halo, shadow, sky, sprite, effects])
            paint.Dispose();
        picture.Dispose();
        mainShadows.Dispose();
        pictureShadows.Dispose();
        meshes.Dispose();
        Raylib.UnloadTexture(brushStrokes);
        Raylib.UnloadMesh(square);
    }

    void Draw(SceneTree scenes, Camera camera, Picture target, Vector2 size)
    {
        var eye = new Eye(camera.View, camera.Projection(size));
        var (position, zoom) = (camera.Transform.Position, camera.Projection(size).M22);
        items.Clear();
        CollectMeshes(scenes, camera.Layers);
        CollectFigures(scenes, camera, position, zoom);
        scenery.Collect(scenes, camera.Layers, position, zoom);
        DrawShadows(scenes, eye, position, camera.IsForPicture ? pictureShadows : mainShadows);

        target.Begin(size);
        SetAir(scenes, position, target.Size);
        eye.Begin();
        Rlgl.DisableColorBlend(); // mixing with what is there already takes time, also where nothing shines through
        foreach (var item in items)
            if (!item.IsClear && eye.Sees(item.Middle, item.Radius))
                surface.Draw(item);
        FillingAhead.Begin();
        scenery.Draw(surface, eye); // last, because much of it is hidden behind the rest
        Rlgl.SetCullFace((int)CullFace.Front);
        if (quality > Quality.Low)
            DrawLines(eye, zoom, target.Size.Y);
        DrawHalos(eye, zoom, target.Size.Y);
        Rlgl.SetCullFace((int)CullFace.Back);
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthMask();
        if (camera.ShowsSky)
            DrawSky(eye);
        Rlgl.EnableColorBlend();
        DrawClear(eye);
        DrawSprites(scenes, camera);
        if (camera.ShowsEffects)
            effects.Draw(scenes, camera, eye);
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        eye.End();
        target.End();
    }

    void CollectMeshes(SceneTree scenes, LayerMask layers)
    {
        foreach (var mesh in scenes.Track<Mesh>())
        {
            if (!layers.Contains(mesh.Object.Layer))
                continue;
            var uploaded = meshes.Get(mesh.Data);
            var transform = mesh.Transform;
            var scale = Vector3.Abs(transform.Scale);
            var radius = uploaded.Radius * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z));
            items.Add(new SolidItem(uploaded, uploaded, transform.Matrix, transform.Point(uploaded.Middle), radius)
            {
                Outlined = mesh.Outlined,
                CastsShadow = mesh.CastsShadow,
                Coat = mesh.Coat,
            });
        }
    }

    void CollectFigures(SceneTree scenes, Camera camera, Vector3 cameraPosition, float zoom)
    {
        // A figure alone on a stage has its near mesh on every machine, so that its face can be seen.
        var finerUntil = camera.IsForPicture ? MathF.Max(nearUntil, StageHeight) : nearUntil;
        foreach (var figure in scenes.Track<Figure>())
        {
            if (!camera.Layers.Contains(figure.Object.Layer) || !figure.TryGetMeshes(out var near, out var far))
                continue;
            var place = figure.Place;
            var height = Vector3.Distance(place.Translation, cameraPosition) * 2 / zoom;
            var shown = height < closeUntil ? figure.Model!.Finest ?? near : height < finerUntil ? near : far;
            var farMesh = meshes.Get(far);
            var bones = figure.Pose!.Matrices;
            var middle = Vector3.Transform(farMesh.Middle, bones[0] * place);
            var radius = farMesh.Radius * FigureReach * Vector3.TransformNormal(Vector3.UnitX, place).Length();
            items.Add(new SolidItem(meshes.Get(shown), farMesh, place, middle, radius)
            {
                Outlined = figure.Outlined,
                Halo = figure.Halo,
                CastsShadow = figure.CastsShadow,
                TakesShadow = figure.TakesShadow,
                Coat = figure.Coat,
                Tint = new Color(figure.Tint.R, figure.Tint.G, figure.Tint.B, (byte)(255 * (1 - figure.Flash))),
                Bones = bones,
            });
        }
    }

    void DrawShadows(SceneTree scenes, Eye eye, Vector3 cameraPosition, ShadowMap shadowMap)
    {
        var light = NewestSun(scenes);
        var direction = light?.Transform.Forward ?? UsualSunDirection;
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var item in items)
            if (item.CastsShadow && eye.Sees(item.Middle, item.Radius))
                (low, high) = (Vector3.Min(low, item.Middle - new Vector3(item.Radius)), Vector3.Max(high, item.Middle + new Vector3(item.Radius)));
        scenery.AddBounds(eye, ref low, ref high);
        if (low.X > high.X)
            (low, high) = (cameraPosition, cameraPosition); // nothing throws a shadow

        shadowMap.Look(direction, eye, cameraPosition, low, high);
        shadowMap.Begin(scenery.DrawShadows(shadow, shadowMap));
        foreach (var item in items)
            if (item.CastsShadow && shadowMap.Touch(item.Middle, item.Radius))
                shadow.Draw(item, fromFar: true);
        shadowMap.End();

        surface.ShadowMap = shadowMap.Depth;
        surface.Set("towardsSun", -direction);
        surface.Set("sunLight", Strength(light ?? UsualSun));
        surface.Set("toShadow", shadowMap.FromWorld);
        surface.Set("shadowTexel", shadowMap.Texel);
        surface.Set("texelWidth", shadowMap.TexelWidth);
    }

    void SetAir(SceneTree scenes, Vector3 cameraPosition, Vector2 pictureSize)
    {
        var skies = scenes.Track<Sky>();
        var air = skies.Count > 0 ? skies[^1] : UsualSky;
        foreach (var paint in inAir)
        {
            paint.Set("cameraPosition", cameraPosition);
            paint.Set("pictureSize", pictureSize);
            paint.Set("zenith", air.Zenith.Rgb);
            paint.Set("middle", air.Middle.Rgb);
            paint.Set("horizon", air.Horizon.Rgb);
            paint.Set("horizonAhead", air.HorizonAhead.Rgb);
            paint.Set("haze", new Vector2(air.HazeStart, air.HazeDensity));
        }
        surface.Set("shadeFromAbove", air.ShadeFromAbove.Rgb * air.ShadeFromAbove.Rgb);
        surface.Set("shadeFromBelow", air.ShadeFromBelow.Rgb * air.ShadeFromBelow.Rgb);

        var lamp = BrightestLamp(scenes);
        surface.Set("lampAway", (lamp?.Transform.Position ?? Vector3.Zero) - cameraPosition);
        surface.Set("lampLight", lamp == null ? Vector3.Zero : Strength(lamp));
    }

    void DrawLines(Eye eye, float zoom, float height)
    {
        // A narrower line has gaps, and smoothing the picture tears them open.
        const float LeastPixels = 1.5f;
        const float PartOfHeight = 1.05f / 960;
        line.Set("lineWidth", 2 * MathF.Max(PartOfHeight, LeastPixels / height) / zoom);
        line.Set("lineDepth", 0.03f); // some centimetres back, or the lines of buried parts would come through as dots
        foreach (var item in items)
            if (item.Outlined && !item.IsClear && eye.Sees(item.Middle, item.Radius))
                line.Draw(item);
        scenery.Draw(line, eye, onlyOutlined: true);
    }

    // Far enough behind the figure that only what reaches beyond its outline is seen.
    void DrawHalos(Eye eye, float zoom, float height)
    {
        const float LeastPixels = 2.5f;
        const float PartOfHeight = 6f / 960;
        halo.Set("lineDepth", 0.2f);
        foreach (var item in items)
            if (item.Halo.A > 0 && !item.IsClear && eye.Sees(item.Middle, item.Radius))
            {
                halo.Set("lineWidth", 2 * MathF.Max(PartOfHeight, LeastPixels / height) / zoom * item.Halo.A / 255);
                halo.Draw(item with { Tint = new Color(item.Halo.R, item.Halo.G, item.Halo.B) });
            }
    }

    void DrawSky(Eye eye)
    {
        Matrix4x4.Invert(eye.ToPicture, out var toWorld);
        sky.Set("toWorld", toWorld);
        sky.Draw(square, Matrix4x4.Identity);
    }

    // Transparent things are drawn after the sky. Their depth comes first, so that their own back doesn't shine through.
    void DrawClear(Eye eye)
    {
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        foreach (var item in items)
            if (item.IsClear && eye.Sees(item.Middle, item.Radius))
            {
                Rlgl.ColorMask(false, false, false, false);
                shadow.Draw(item);
                Rlgl.ColorMask(true, true, true, true);
                surface.Draw(item);
            }
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthMask();
    }

    void DrawSprites(SceneTree scenes, Camera camera)
    {
        sprite.Set("cameraPosition", camera.Transform.Position);
        foreach (var mark in scenes.Track<Sprite>())
        {
            if (!camera.Layers.Contains(mark.Object.Layer))
                continue;
            var place = mark.Transform.Matrix;
            if (mark.FacesCamera)
                place = Matrix4x4.CreateScale(mark.Transform.Scale) * Matrix4x4.CreateRotationX(-MathF.PI / 2)
                    * Matrix4x4.CreateFromQuaternion(camera.Transform.Rotation) * Matrix4x4.CreateTranslation(place.Translation);
            sprite.Colour = new Color(mark.Colour.R, mark.Colour.G, mark.Colour.B, mark.Colour.A);
            sprite.Set("spriteSize", mark.Size);
            sprite.Set("edge", new Vector3(mark.Form == SpriteForm.Block ? 1 : 0, mark.Line, mark.Softness));
            Rlgl.SetBlendMode(mark.Glowing ? BlendMode.Additive : BlendMode.Alpha);
            sprite.Draw(square, Matrix4x4.CreateScale(mark.Size.X / 2, 1, mark.Size.Y / 2) * place);
        }
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    static Light? NewestSun(SceneTree scenes)
    {
        var lights = scenes.Track<Light>();
        for (var i = lights.Count - 1; i >= 0; i--)
            if (lights[i].Kind == LightKind.Sun)
                return lights[i];
        return null;
    }

    // A muzzle's flash must not put an explosion out.
    static Light? BrightestLamp(SceneTree scenes)
    {
        Light? brightest = null;
        foreach (var light in scenes.Track<Light>())
            if (light.Kind == LightKind.Lamp && light.Intensity >= (brightest?.Intensity ?? 0))
                brightest = light;
        return brightest;
    }

    static Vector3 Strength(Light light) => light.Colour.Rgb * light.Colour.Rgb * light.Intensity;

    enum CullFace { Front, Back }
}

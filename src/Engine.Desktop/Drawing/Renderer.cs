using System.Numerics;
using Engine.Cameras;
using Engine.Drawing;
using Engine.Scenes;
using Raylib_cs;
using Mesh = Engine.Drawing.Mesh;
using Transform = Engine.Scenes.Transform;

namespace Engine.Desktop.Drawing;

/// Draws the live scenes as the main camera sees them.
sealed class Renderer : IDisposable
{
    // What shines when a scene has no sun and no sky of its own.
    static readonly Light UsualSun = new();
    static readonly Sky UsualSky = new();
    static readonly Vector3 UsualSunDirection = Vector3.Normalize(new Vector3(0.66f, -0.70f, 0.48f));

    readonly Quality quality;
    readonly Paint surface;
    readonly Paint line;
    readonly Paint shadow;
    readonly Paint sky;
    readonly Paint sprite;
    readonly Picture picture;
    readonly ShadowMap shadowMap;
    readonly MeshStore meshes = new();
    readonly Texture2D brushStrokes = BrushStrokes.Make();
    readonly Raylib_cs.Mesh square = Raylib.GenMeshPlane(2, 2, 1, 1);
    readonly List<Item> items = [];

    public Renderer(Quality quality)
    {
        this.quality = quality;
        surface = new Paint("surface.vert", "surface.frag", quality);
        line = new Paint("surface.vert", "line.frag", quality, "#define LINE");
        shadow = new Paint("surface.vert", "shadow.frag", quality);
        sky = new Paint("sky.vert", "sky.frag", quality);
        sprite = new Paint("sprite.vert", "sprite.frag", quality);
        picture = new Picture(quality);
        shadowMap = new ShadowMap(quality == Quality.Low ? 1024 : 2048);
        surface.Texture = brushStrokes;
        surface.ShadowMap = shadowMap.Depth;
    }

    public void Draw(SceneTree scenes, Vector2 size)
    {
        meshes.NextFrame();
        if (Camera.FindMain(scenes) is not { } camera)
        {
            Raylib.ClearBackground(Color.Black);
            return;
        }
        var eye = new Eye(camera.View, camera.Projection(size));
        var position = camera.Transform.Position;
        Collect(scenes);
        DrawShadows(scenes, eye, position);

        picture.Begin(size);
        SetAir(scenes, position);
        eye.Begin();
        foreach (var item in items)
            if (eye.Sees(item.Middle, item.Radius))
                item.Mesh.Draw(surface, item.Place);
        if (quality > Quality.Low)
            DrawLines(eye, camera.Projection(size).M22);
        Rlgl.DisableBackfaceCulling();
        Rlgl.DisableDepthMask();
        DrawSky(eye);
        DrawSprites(scenes, camera.Transform);
        Rlgl.EnableDepthMask();
        Rlgl.EnableBackfaceCulling();
        eye.End();
        picture.End();
        picture.Show();
    }

    public void Dispose()
    {
        foreach (var paint in (ReadOnlySpan<Paint>)[surface, line, shadow, sky, sprite])
            paint.Dispose();
        picture.Dispose();
        shadowMap.Dispose();
        meshes.Dispose();
        Raylib.UnloadTexture(brushStrokes);
        Raylib.UnloadMesh(square);
    }

    void Collect(SceneTree scenes)
    {
        items.Clear();
        foreach (var mesh in scenes.Track<Mesh>())
        {
            var uploaded = meshes.Get(mesh.Data);
            var transform = mesh.Transform;
            var scale = Vector3.Abs(transform.Scale);
            var radius = uploaded.Radius * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z));
            items.Add(new Item(uploaded, transform.Matrix, transform.Point(uploaded.Middle), radius, mesh.Outlined, mesh.CastsShadow));
        }
    }

    void DrawShadows(SceneTree scenes, Eye eye, Vector3 cameraPosition)
    {
        var light = Newest(scenes, LightKind.Sun);
        var direction = light?.Transform.Forward ?? UsualSunDirection;
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var item in items)
            if (item.CastsShadow && eye.Sees(item.Middle, item.Radius))
                (low, high) = (Vector3.Min(low, item.Middle - new Vector3(item.Radius)), Vector3.Max(high, item.Middle + new Vector3(item.Radius)));

        if (low.X > high.X)
            (low, high) = (cameraPosition, cameraPosition); // nothing throws a shadow

        var sun = shadowMap.Look(direction, eye, cameraPosition, low, high);
        shadowMap.Begin(sun);
        foreach (var item in items)
            if (item.CastsShadow && sun.Sees(item.Middle, item.Radius))
                item.Mesh.Draw(shadow, item.Place);
        shadowMap.End(sun);

        surface.Set("towardsSun", -direction);
        surface.Set("sunLight", Strength(light ?? UsualSun));
        surface.Set("toShadow", sun.ToPicture);
        surface.Set("shadowTexel", shadowMap.Texel);
    }

    void SetAir(SceneTree scenes, Vector3 cameraPosition)
    {
        var skies = scenes.Track<Sky>();
        var air = skies.Count > 0 ? skies[^1] : UsualSky;
        foreach (var paint in (ReadOnlySpan<Paint>)[surface, line, sky])
        {
            paint.Set("cameraPosition", cameraPosition);
            paint.Set("pictureSize", picture.Size);
            paint.Set("zenith", air.Zenith.Rgb);
            paint.Set("middle", air.Middle.Rgb);
            paint.Set("horizon", air.Horizon.Rgb);
            paint.Set("horizonAhead", air.HorizonAhead.Rgb);
            paint.Set("haze", new Vector2(air.HazeStart, air.HazeDensity));
        }
        surface.Set("shadeFromAbove", air.ShadeFromAbove.Rgb * air.ShadeFromAbove.Rgb);
        surface.Set("shadeFromBelow", air.ShadeFromBelow.Rgb * air.ShadeFromBelow.Rgb);

        var lamp = Newest(scenes, LightKind.Lamp);
        surface.Set("lampPosition", lamp?.Transform.Position ?? Vector3.Zero);
        surface.Set("lampLight", lamp == null ? Vector3.Zero : Strength(lamp));
    }

    void DrawLines(Eye eye, float zoom)
    {
        const float Pixels = 1.05f;
        const float OnHeight = 960;
        line.Set("lineWidth", 2 * Pixels / OnHeight / zoom);
        Rlgl.SetCullFace((int)CullFace.Front);
        foreach (var item in items)
            if (item.Outlined && eye.Sees(item.Middle, item.Radius))
                item.Mesh.Draw(line, item.Place);
        Rlgl.SetCullFace((int)CullFace.Back);
    }

    void DrawSky(Eye eye)
    {
        Matrix4x4.Invert(eye.ToPicture, out var toWorld);
        sky.Set("toWorld", toWorld);
        sky.Draw(square, Matrix4x4.Identity);
    }

    void DrawSprites(SceneTree scenes, Transform camera)
    {
        sprite.Set("cameraPosition", camera.Position);
        foreach (var mark in scenes.Track<Sprite>())
        {
            var place = mark.Transform.Matrix;
            if (mark.FacesCamera)
                place = Matrix4x4.CreateScale(mark.Transform.Scale) * Matrix4x4.CreateRotationX(-MathF.PI / 2)
                    * Matrix4x4.CreateFromQuaternion(camera.Rotation) * Matrix4x4.CreateTranslation(place.Translation);
            sprite.Colour = new Color(mark.Colour.R, mark.Colour.G, mark.Colour.B, mark.Colour.A);
            sprite.Set("spriteSize", mark.Size);
            sprite.Set("edge", new Vector3(mark.Form == SpriteForm.Block ? 1 : 0, mark.Line, mark.Softness));
            Rlgl.SetBlendMode(mark.Glowing ? BlendMode.Additive : BlendMode.Alpha);
            sprite.Draw(square, Matrix4x4.CreateScale(mark.Size.X / 2, 1, mark.Size.Y / 2) * place);
        }
        Rlgl.SetBlendMode(BlendMode.Alpha);
    }

    static Light? Newest(SceneTree scenes, LightKind kind)
    {
        var lights = scenes.Track<Light>();
        for (var i = lights.Count - 1; i >= 0; i--)
            if (lights[i].Kind == kind)
                return lights[i];
        return null;
    }

    static Vector3 Strength(Light light) => light.Colour.Rgb * light.Colour.Rgb * light.Intensity;

    enum CullFace { Front, Back }

    readonly record struct Item(UploadedMesh Mesh, Matrix4x4 Place, Vector3 Middle, float Radius, bool Outlined, bool CastsShadow);
}

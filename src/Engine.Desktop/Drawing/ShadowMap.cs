using System.Numerics;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// The scene's depth as the sun sees it.
sealed class ShadowMap : IDisposable
{
    // Shadows farther from the camera than this would only be a shimmer.
    const float Reach = 60;

    // Whatever stands this far towards the sun still throws its shadow into the picture.
    const float CasterReach = 40;

    readonly RenderTexture2D target;

    public ShadowMap(int size)
    {
        target.Id = Rlgl.LoadFramebuffer();
        target.Texture.Width = target.Texture.Height = size;
        target.Depth = new Texture2D
        {
            Id = Rlgl.LoadTextureDepth(size, size, false),
            Width = size,
            Height = size,
            Mipmaps = 1,
        };
        Rlgl.EnableFramebuffer(target.Id);
        Rlgl.FramebufferAttach(target.Id, target.Depth.Id, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
        Rlgl.DisableFramebuffer();
    }

    public Texture2D Depth => target.Depth;

    public Vector2 Texel => Vector2.One / target.Texture.Width;

    /// Places the sun's eye so that it sees the part of the world that the camera sees and that has something in it.
    public Eye Look(Vector3 sunDirection, Eye camera, Vector3 cameraPosition, Vector3 low, Vector3 high)
    {
        var up = MathF.Abs(sunDirection.Z) > 0.99f ? Vector3.UnitY : Vector3.UnitZ;
        var view = Matrix4x4.CreateLookToLeftHanded(Vector3.Zero, sunDirection, up);
        var seen = new Bounds();
        Matrix4x4.Invert(camera.ToPicture, out var toWorld);
        for (var corner = 0; corner < 8; corner++)
        {
            var point = Vector4.Transform(new Vector4((corner & 1) * 2 - 1, (corner & 2) - 1, (corner & 4) / 2 - 1, 1), toWorld);
            var away = new Vector3(point.X, point.Y, point.Z) / point.W - cameraPosition;
            seen.Add(Vector3.Transform(cameraPosition + away * MathF.Min(1, Reach / away.Length()), view));
        }
        var filled = new Bounds();
        for (var corner = 0; corner < 8; corner++)
            filled.Add(Vector3.Transform(new Vector3((corner & 1) == 0 ? low.X : high.X, (corner & 2) == 0 ? low.Y : high.Y, (corner & 4) == 0 ? low.Z : high.Z), view));

        var from = Vector3.Max(seen.Low, filled.Low);
        var size = Vector3.Max(Vector3.One, Vector3.Min(seen.High, filled.High) - from);
        // The size changes in steps and the place by whole texels, or the shadows' edges would crawl when the camera moves.
        var width = new Vector2(MathF.Ceiling(size.X / 2) * 2 + 1, MathF.Ceiling(size.Y / 2) * 2 + 1);
        var texel = width * Texel;
        var left = MathF.Floor(from.X / texel.X) * texel.X;
        var bottom = MathF.Floor(from.Y / texel.Y) * texel.Y;
        var projection = Matrix4x4.CreateOrthographicOffCenterLeftHanded(left, left + width.X, bottom, bottom + width.Y, from.Z - CasterReach, from.Z + size.Z + 1);
        return new Eye(view, projection);
    }

    public void Begin(Eye sun)
    {
        Raylib.BeginTextureMode(target);
        Rlgl.ClearScreenBuffers();
        sun.Begin();
    }

    public void End(Eye sun)
    {
        sun.End();
        Raylib.EndTextureMode();
    }

    public void Dispose()
    {
        Rlgl.UnloadTexture(target.Depth.Id);
        Rlgl.UnloadFramebuffer(target.Id);
    }

    struct Bounds()
    {
        public Vector3 Low = new(float.MaxValue);
        public Vector3 High = new(float.MinValue);

        public void Add(Vector3 point) => (Low, High) = (Vector3.Min(Low, point), Vector3.Max(High, point));
    }
}

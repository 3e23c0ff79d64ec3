using System.Numerics;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>The scene is drawn into a picture of its own, larger or smaller than the window, and then brought to the window's size with smooth edges.</summary>
sealed class Picture(Quality quality) : IDisposable
{
    const float MostPixels = 3840 * 2160;

    readonly float scale = quality switch { Quality.Low => 0.75f, Quality.Medium => 1, _ => 2 };
    Shader resolve;
    RenderTexture2D target;
    Vector2 windowSize;

    public Texture2D Texture => target.Texture;

    public Vector2 Size => new(target.Texture.Width, target.Texture.Height);

    public void Begin(Vector2 size)
    {
        if (size != windowSize)
            Resize(size);
        Raylib.BeginTextureMode(target);
        Raylib.ClearBackground(Color.Blank);
    }

    public void End() => Raylib.EndTextureMode();

    /// <summary>Fills the window.</summary>
    public void Show()
    {
        // Made at its first use, because a shader takes frames to compile, and the pictures of second cameras are never shown this way.
        if (resolve.Id == 0)
            resolve = Raylib.LoadShaderFromMemory(null!, $"#version 330\n#define QUALITY {(int)quality}\n{Paint.Read("resolve.frag")}");
        Raylib.BeginShaderMode(resolve);
        Rlgl.DisableColorBlend();
        var upsideDown = new Rectangle(Vector2.Zero, Size.X, -Size.Y);
        var window = new Rectangle(Vector2.Zero, Raylib.GetScreenWidth(), Raylib.GetScreenHeight());
        Raylib.DrawTexturePro(target.Texture, upsideDown, window, Vector2.Zero, 0, Color.White);
        Raylib.EndShaderMode();
        Rlgl.EnableColorBlend();
    }

    public void Dispose()
    {
        Raylib.UnloadRenderTexture(target);
        if (resolve.Id != 0)
            Raylib.UnloadShader(resolve);
    }

    void Resize(Vector2 size)
    {
        windowSize = size;
        if (target.Id != 0)
            Raylib.UnloadRenderTexture(target);
        var pixels = size * MathF.Min(scale, MathF.Max(1, MathF.Sqrt(MostPixels / (size.X * size.Y))));
        target = Raylib.LoadRenderTexture((int)pixels.X, (int)pixels.Y);
        Raylib.SetTextureFilter(target.Texture, TextureFilter.Bilinear);
    }
}

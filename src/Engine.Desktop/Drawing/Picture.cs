using System.Numerics;
using Engine.Drawing;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>The scene is drawn into a picture of its own, larger or smaller than the window, and then brought to the window's size with smooth edges.</summary>
sealed class Picture : IDisposable
{
    // From here on bringing it to the window's size smooths the edges by itself.
    const float MuchLarger = 1.7f;

    // One for each way to read the picture.
    readonly Dictionary<string, Shader> resolves = [];
    RenderTexture2D target;
    Vector2 windowSize;
    float scale;

    /// <summary>Its sides, in parts of the window's.</summary>
    public float Scale { private get; set; }

    /// <summary>Measures how long the graphics card works on it.</summary>
    public CardMeter? Meter { private get; init; }

    public Texture2D Texture => target.Texture;

    public Vector2 Size => new(target.Texture.Width, target.Texture.Height);

    public void Begin(Vector2 size)
    {
        if (size != windowSize || scale != Scale)
            Resize(size);
        Meter?.BeginPicture();
        Raylib.BeginTextureMode(target);
        Raylib.ClearBackground(Color.Blank);
    }

    public void End()
    {
        Raylib.EndTextureMode();
        Meter?.EndPicture();
    }

    /// <summary>Fills the window.</summary>
    public void Show()
    {
        Raylib.BeginShaderMode(Resolve(Size == windowSize ? "SAME_SIZE" : Size.X > windowSize.X * MuchLarger ? "MUCH_LARGER" : "OTHER_SIZE"));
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
        foreach (var resolve in resolves.Values)
            Raylib.UnloadShader(resolve);
    }

    // Made at its first use, because a shader takes frames to compile, and the pictures of second cameras are never shown this way.
    Shader Resolve(string reading)
    {
        if (!resolves.TryGetValue(reading, out var resolve))
            resolves[reading] = resolve = Raylib.LoadShaderFromMemory(null!, $"#version 330\n#define {reading}\n{Paint.Read("resolve.frag")}");
        return resolve;
    }

    void Resize(Vector2 size)
    {
        (windowSize, scale) = (size, Scale);
        if (target.Id != 0)
            Raylib.UnloadRenderTexture(target);
        var pixels = size * PictureScale.Limit(scale, size);
        target = Raylib.LoadRenderTexture((int)pixels.X, (int)pixels.Y);
        Raylib.SetTextureFilter(target.Texture, TextureFilter.Bilinear);
    }
}

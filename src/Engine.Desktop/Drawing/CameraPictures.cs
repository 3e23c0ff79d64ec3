using Engine.Cameras;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>The pictures of second cameras. Each is kept as long as its camera is live.</summary>
sealed class CameraPictures : IDisposable
{
    // Their edges are smoothed only by having more pixels than their place on the screen.
    const float LeastScale = 1.5f;

    readonly Dictionary<int, (Camera Camera, Picture Picture)> pictures = [];
    readonly List<int> ended = [];

    /// <summary>How many pixels the main picture has along the side of one on the screen. They follow it.</summary>
    public float MainScale { private get; set; }

    public Picture Get(Camera camera)
    {
        if (!pictures.TryGetValue(camera.PicturePage, out var found))
            pictures[camera.PicturePage] = found = (camera, new Picture());
        found.Picture.Scale = MathF.Max(LeastScale, MainScale);
        return found.Picture;
    }

    /// <summary>The picture that the interface knows by a page's number, if it was drawn already.</summary>
    public Texture2D Texture(int page) => pictures.TryGetValue(page, out var found) ? found.Picture.Texture : default;

    public void RemoveEnded()
    {
        foreach (var (page, (camera, _)) in pictures)
            if (!camera.IsLive)
                ended.Add(page);
        foreach (var page in ended)
        {
            pictures[page].Picture.Dispose();
            pictures.Remove(page);
        }
        ended.Clear();
    }

    public void Dispose()
    {
        foreach (var (_, picture) in pictures.Values)
            picture.Dispose();
    }
}

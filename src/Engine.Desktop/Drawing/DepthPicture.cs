using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// A picture that keeps only how far away everything is.
sealed class DepthPicture : IDisposable
{
    readonly RenderTexture2D target;

    public DepthPicture(int size)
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

    public void Begin()
    {
        Raylib.BeginTextureMode(target);
        Rlgl.ClearScreenBuffers();
    }

    public void End() => Raylib.EndTextureMode();

    public void Dispose()
    {
        Rlgl.UnloadTexture(target.Depth.Id);
        Rlgl.UnloadFramebuffer(target.Id);
    }
}

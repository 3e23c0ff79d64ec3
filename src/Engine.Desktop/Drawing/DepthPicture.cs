using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>A picture that keeps only how far away everything is.</summary>
sealed unsafe partial class DepthPicture : IDisposable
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
        Rlgl.FramebufferAttach(target.Id, target.Depth.Id, FramebufferAttachType.Depth, FramebufferAttachTextureType.Texture2D, 0);
        // A strict driver refuses to draw without a colour unless it is told that none is wanted.
        const int Nothing = 0;
        Rlgl.EnableFramebuffer(target.Id);
        foreach (var place in (ReadOnlySpan<nint>)[DriverCalls.Find("glDrawBuffer"), DriverCalls.Find("glReadBuffer")])
            if (place != 0)
                ((delegate* unmanaged<int, void>)place)(Nothing);
        Rlgl.DisableFramebuffer();
    }

    public Texture2D Depth => target.Depth;

    public void Begin(bool isEmpty = true)
    {
        Raylib.BeginTextureMode(target);
        if (isEmpty)
            Rlgl.ClearScreenBuffers();
    }

    public void End() => Raylib.EndTextureMode();

    /// <summary>Takes over what another picture of the same size holds in one place. Begin this one first.</summary>
    public void Copy(DepthPicture other, int left, int bottom, int right, int top)
    {
        const uint Read = 0x8CA8;
        const int DepthOnly = 0x100;
        Rlgl.BindFramebuffer(Read, other.target.Id);
        BlitFramebuffer(left, bottom, right, top, left, bottom, right, top, DepthOnly);
    }

    public void Dispose()
    {
        Rlgl.UnloadTexture(target.Depth.Id);
        Rlgl.UnloadFramebuffer(target.Id);
    }

    // Raylib-cs declares it without its arguments.
    [LibraryImport("raylib", EntryPoint = "rlBlitFramebuffer")]
    private static partial void BlitFramebuffer(int fromX, int fromY, int fromWidth, int fromHeight, int toX, int toY, int toWidth, int toHeight, int what);
}

using System.Runtime.CompilerServices;
using Engine.Drawing;

namespace Engine.Desktop.Drawing;

/// <summary>Brings meshes to the graphics card when they are first seen, and takes away those that nobody has seen for long or that no scene has any more.</summary>
sealed class MeshStore : IDisposable
{
    // A minute on the fastest screens, and longer on others.
    const int FramesKept = 240 * 60;
    const int FramesBetweenLooks = 60 * 10;

    // Held weakly, so that the meshes of a street that the player has left can be collected.
    readonly ConditionalWeakTable<MeshData, UploadedMesh> uploaded = [];
    readonly List<(WeakReference<MeshData> Data, UploadedMesh Mesh)> all = [];
    int frame;

    public UploadedMesh Get(MeshData data)
    {
        if (!uploaded.TryGetValue(data, out var mesh))
        {
            mesh = new UploadedMesh(data);
            uploaded.Add(data, mesh);
            all.Add((new(data), mesh));
        }
        mesh.LastFrame = frame;
        return mesh;
    }

    public void NextFrame()
    {
        if (++frame % FramesBetweenLooks == 0)
            all.RemoveAll(TakeAwayOld);
    }

    public void Dispose()
    {
        foreach (var (_, mesh) in all)
            mesh.Dispose();
    }

    bool TakeAwayOld((WeakReference<MeshData> Data, UploadedMesh Mesh) old)
    {
        var isKnown = old.Data.TryGetTarget(out var data);
        if (isKnown && frame - old.Mesh.LastFrame <= FramesKept)
            return false;
        if (isKnown)
            uploaded.Remove(data!);
        old.Mesh.Dispose();
        return true;
    }
}

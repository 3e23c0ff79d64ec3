using Engine.Drawing;

namespace Engine.Desktop.Drawing;

/// Brings meshes to the graphics card when they are first seen, and takes away those that nobody has seen for long.
sealed class MeshStore : IDisposable
{
    const int FramesKept = 60 * 60;
    const int FramesBetweenLooks = 60 * 10;

    readonly Dictionary<MeshData, UploadedMesh> uploaded = [];
    readonly List<MeshData> unseen = [];
    int frame;

    public UploadedMesh Get(MeshData data)
    {
        if (!uploaded.TryGetValue(data, out var mesh))
            uploaded[data] = mesh = new UploadedMesh(data);
        mesh.LastFrame = frame;
        return mesh;
    }

    public void NextFrame()
    {
        if (++frame % FramesBetweenLooks != 0)
            return;
        foreach (var (data, mesh) in uploaded)
            if (frame - mesh.LastFrame > FramesKept)
                unseen.Add(data);
        foreach (var data in unseen)
        {
            uploaded[data].Dispose();
            uploaded.Remove(data);
        }
        unseen.Clear();
    }

    public void Dispose()
    {
        foreach (var mesh in uploaded.Values)
            mesh.Dispose();
    }
}

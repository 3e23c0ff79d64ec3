using System.Numerics;
using Engine.Figures;
using Engine.Scenes;
using Raylib_cs;

namespace Engine.Desktop.Drawing;

/// <summary>Draws what never moves. Its shadows are drawn once, until other scenery stands there.</summary>
sealed class SceneryDrawing(MeshStore meshes, Quality quality)
{
    // Scenery has its far mesh where the picture shows more metres than this from bottom to top: finer parts can't be seen there, or cost too much.
    readonly float farFrom = quality switch { Quality.Low => 0, Quality.Medium => 16, _ => 32 };

    readonly List<Piece> pieces = [];

    /// <summary>What stands in the scenes now, as a camera sees it.</summary>
    public void Collect(SceneTree scenes, LayerMask layers, Vector3 cameraPosition, float zoom)
    {
        pieces.Clear();
        foreach (var scenery in scenes.Track<Scenery>())
        {
            if (!layers.Contains(scenery.Object.Layer) || !scenery.TryGetMeshes(out var near, out var far))
                continue;
            var transform = scenery.Transform;
            var camera = transform.InversePoint(cameraPosition);
            var distance = Vector3.Distance(camera, Vector3.Clamp(camera, far.Min, far.Max));
            // Both stay on the graphics card, because bringing one there takes longer than a frame when the camera moves in a fight.
            var farMesh = meshes.Get(far);
            var nearMesh = farFrom > 0 ? meshes.Get(near) : farMesh;
            var mesh = distance * 2 / zoom >= farFrom ? farMesh : nearMesh;
            pieces.Add(new Piece(scenery, mesh, quality == Quality.High ? nearMesh : farMesh, transform.Matrix, cameraPosition));
        }
        // What is near hides the rest, which then costs almost nothing. The ground under everything reaches farthest.
        pieces.Sort(static (one, other) => one.FarSide.CompareTo(other.FarSide));
    }

    /// <summary>Widens a box to the pieces in a picture that throw shadows.</summary>
    public void AddBounds(Eye eye, ref Vector3 low, ref Vector3 high)
    {
        foreach (var piece in pieces)
            if (piece.Scenery.CastsShadow && eye.Sees(piece.Middle, piece.Extent))
                (low, high) = (Vector3.Min(low, piece.Middle - piece.Extent), Vector3.Max(high, piece.Middle + piece.Extent));
    }

    public void Draw(SolidPaint paint, Eye eye, bool onlyOutlined = false)
    {
        foreach (var piece in pieces)
            if ((piece.Scenery.Outlined || !onlyOutlined) && eye.Sees(piece.Middle, piece.Extent))
                paint.Draw(piece.Mesh, piece.Place, eye);
    }

    /// <summary>Draws the shadows that are not known yet. False if there are none at all.</summary>
    public bool DrawShadows(SolidPaint paint, ShadowMap shadowMap)
    {
        var scene = 0; // a sum, because the order of the pieces must not count
        var hasShadows = false;
        foreach (var piece in pieces)
            if (piece.Scenery.CastsShadow)
            {
                scene += HashCode.Combine(piece.Shadow, piece.Place);
                hasShadows = true;
            }
        if (!hasShadows || !shadowMap.BeginStill(scene))
            return hasShadows;

        // Sides that nobody sees may be missing, so the inner sides throw shadows too.
        Rlgl.DisableBackfaceCulling();
        foreach (var piece in pieces)
            if (piece.Scenery.CastsShadow)
                paint.Draw(piece.Shadow, piece.Place, shadowMap.Sun);
        Rlgl.EnableBackfaceCulling();
        shadowMap.EndStill();
        return true;
    }

    // What throws the shadow doesn't follow the camera: else all shadows were drawn anew whenever it comes near or goes.
    readonly record struct Piece(Scenery Scenery, UploadedMesh Mesh, UploadedMesh Shadow, Matrix4x4 Place, Vector3 CameraPosition)
    {
        public Vector3 Middle { get; } = Vector3.Transform(Mesh.Middle, Place);

        /// <summary>Half of the upright box around it.</summary>
        public Vector3 Extent { get; } = UploadedMesh.ExtentIn(Place, Mesh.Extent);

        /// <summary>How far it reaches from the camera.</summary>
        public float FarSide => Vector3.Distance(Middle, CameraPosition) + Extent.Length();
    }
}

using Engine.Drawing;
using Engine.Figures;
using Engine.Scenes;

namespace Engine.Effects;

/// <summary>Finds places on what a figure or a mesh shows.</summary>
static class Surface
{
    /// <summary>Any corner, in the world. A figure whose meshes are still being made has none.</summary>
    public static Vector3? Pick(Component shown, Random chance) => shown switch
    {
        Mesh { Data.Vertices: { Count: > 0 } corners } mesh => mesh.Transform.Point(corners[chance.Next(corners.Count)].Position),
        Figure { Model: { } model } figure when model.TryGetMeshes(out _, out var far) && far.Vertices.Count > 0 => Moved(figure, far, chance.Next(far.Vertices.Count)),
        _ => null,
    };

    static Vector3 Moved(Figure figure, MeshData mesh, int corner)
    {
        var resting = mesh.Vertices[corner].Position;
        var (bones, blend) = (figure.Pose!.Matrices, mesh.Bones[corner]);
        var place = Vector3.Lerp(Vector3.Transform(resting, bones[blend.First]), Vector3.Transform(resting, bones[blend.Second]), blend.Part);
        return Vector3.Transform(place, figure.Place);
    }
}

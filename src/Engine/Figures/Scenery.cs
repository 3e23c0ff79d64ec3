using System.Diagnostics.CodeAnalysis;
using Engine.Drawing;
using Engine.Physics;
using Engine.Scenes;

namespace Engine.Figures;

/// <summary>Shows a recipe that never moves: a street, a house, a hill. Its shadows are drawn once and kept.</summary>
/// <remarks>The solid boxes of the recipe become colliders on the object's own layer.</remarks>
public sealed class Scenery : Component
{
    FigureModel? model;

    /// <summary>What it is made of.</summary>
    public FigureRecipe? Recipe { get; set; }

    /// <summary>Other colours for names of the recipe: "plaster=#C8A0B0 cloth=teal".</summary>
    public string Paint { get; set; } = "";

    /// <summary>Whether it throws a shadow. Hills and clouds need none.</summary>
    public bool CastsShadow { get; set; } = true;

    /// <summary>Whether a thin dark line runs round it: for cover, which must stand out.</summary>
    public bool Outlined { get; set; }

    FigureModel? Model => model ??= Recipe == null ? null : FigureModel.OfScenery(Recipe, Colours());

    /// <summary>Makes the meshes on other threads. Await it behind a loading screen; otherwise the scenery appears when it is ready.</summary>
    public Task Prepare() => Model?.Prepare() ?? Task.CompletedTask;

    /// <summary>The meshes to be seen from near and from far away, when they are ready. Asking begins to make them.</summary>
    public bool TryGetMeshes([NotNullWhen(true)] out MeshData? near, [NotNullWhen(true)] out MeshData? far)
    {
        (near, far) = (null, null);
        return Model != null && Model.TryGetMeshes(out near, out far);
    }

    /// <summary>Whether a part of it lies between two points of the world, be it a leaf or a cloth that no collider knows. Without meshes nothing does.</summary>
    public bool IsBetween(Vector3 one, Vector3 other) => model?.Ready is { } mesh && mesh.IsBetween(Transform.InversePoint(one), Transform.InversePoint(other));

    /// <inheritdoc/>
    protected internal override void OnAwake()
    {
        foreach (var solid in Recipe?.Solids ?? [])
        {
            // Mirroring doesn't change a box, but no rotation can express it.
            var place = solid.GetDeterminant() < 0 ? Matrix4x4.CreateScale(-1, 1, 1) * solid : solid;
            Matrix4x4.Decompose(place, out var size, out var turn, out var position);
            var made = new SceneObject("Solid") { Layer = Object.Layer };
            made.Transform.LocalPosition = position;
            made.Transform.LocalRotation = turn;
            made.Add(new Collider { Size = size });
            made.SetParent(Object, keepWorldPlace: false);
        }
    }

    /// <inheritdoc/>
    protected internal override void OnDestroy() => model = null; // a reference to the object must not keep a whole street in memory

    // Own colours go before those of palettes above, and the nearest palette before those above it.
    string Colours()
    {
        var colours = Paint;
        for (var above = Object; above != null; above = above.Parent)
            if (above.TryGet<Palette>(out var palette))
                colours = $"{palette.Colours} {colours}";
        return colours.Trim();
    }
}

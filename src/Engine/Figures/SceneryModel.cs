using System.Diagnostics.CodeAnalysis;
using Engine.Drawing;
using Engine.Hosting;

namespace Engine.Figures;

/// The meshes of a recipe that never moves, shared by all scenery that looks the same.
sealed class SceneryModel
{
    static readonly Dictionary<(FigureRecipe, string), SceneryModel> Known = [];

    readonly FigureRecipe recipe;
    readonly string paint;
    Task? making;
    MeshData? near;
    MeshData? far;

    SceneryModel(FigureRecipe recipe, string paint) => (this.recipe, this.paint) = (recipe, paint);

    public static SceneryModel Of(FigureRecipe recipe, string paint)
    {
        if (!Known.TryGetValue((recipe, paint), out var model))
            Known[(recipe, paint)] = model = new SceneryModel(recipe, paint);
        return model;
    }

    public Task Prepare() => making ??= Make();

    public bool TryGetMeshes([NotNullWhen(true)] out MeshData? nearMesh, [NotNullWhen(true)] out MeshData? farMesh)
    {
        Prepare();
        (nearMesh, farMesh) = (near, far);
        return nearMesh != null && farMesh != null;
    }

    // It goes on wherever it can, so that the frame loop may wait for it.
    async Task Make()
    {
        FigureMeshes.Levels levels;
        try
        {
            levels = await FigureMeshes.Of(recipe, paint).ConfigureAwait(false);
        }
        catch (FormatException exception)
        {
            Log.Error($"'{recipe.Address}' can't be painted with \"{paint}\": {exception.Message}");
            levels = await FigureMeshes.Of(recipe, "").ConfigureAwait(false);
        }
        far = levels.Far.ToStillData();
        near = levels.Near.ToStillData();
    }
}

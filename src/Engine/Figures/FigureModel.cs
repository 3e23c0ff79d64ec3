using System.Diagnostics.CodeAnalysis;
using System.Numerics;
using Engine.Animation;
using Engine.Drawing;
using Engine.Hosting;

namespace Engine.Figures;

/// <summary>A body with what it holds in its hands: one skeleton and one mesh, shared by all figures that look the same.</summary>
public sealed class FigureModel
{
    static readonly Dictionary<(FigureRecipe, FigureRecipe?, string), FigureModel> Known = [];

    readonly FigureRecipe recipe;
    readonly FigureRecipe? held;
    readonly string paint;
    Task? making;
    MeshData? near;
    MeshData? far;

    FigureModel(FigureRecipe recipe, FigureRecipe? held, string paint)
    {
        (this.recipe, this.held, this.paint) = (recipe, held, paint);
        Skeleton = held == null ? recipe.Skeleton : Joined(recipe, held);
    }

    /// <summary>The bones of the body, followed by those of what it holds.</summary>
    public Skeleton Skeleton { get; }

    /// <summary>The model of a recipe, with something in its hands or not. The paint gives other colours to names: "cloth=#4D5A3A trim=cloth+".</summary>
    public static FigureModel Of(FigureRecipe recipe, FigureRecipe? held = null, string paint = "")
    {
        if (!Known.TryGetValue((recipe, held, paint), out var model))
            Known[(recipe, held, paint)] = model = new FigureModel(recipe, held, paint);
        return model;
    }

    /// <summary>Makes the meshes on other threads. Await it behind a loading screen; otherwise the figure appears when it is ready.</summary>
    public Task Prepare() => making ??= Make();

    /// <summary>The meshes to be seen from near and from far away, when they are ready. Asking begins to make them.</summary>
    public bool TryGetMeshes([NotNullWhen(true)] out MeshData? nearMesh, [NotNullWhen(true)] out MeshData? farMesh)
    {
        Prepare();
        (nearMesh, farMesh) = (near, far);
        return nearMesh != null && farMesh != null;
    }

    /// <summary>Finds a named place: its bone and the way from the bone's joint.</summary>
    internal bool TryFindSocket(string name, out int bone, out Vector3 at)
    {
        if (recipe.Sockets.TryGetValue(name, out var place))
            bone = Skeleton.Find(place.Bone);
        else if (held != null && held.Sockets.TryGetValue(name, out place))
            bone = place.Bone == "root" ? (int)BodyBone.Weapon : Skeleton.Find(place.Bone);
        else
            bone = -1;
        at = place.At;
        return bone >= 0;
    }

    static Skeleton Joined(FigureRecipe recipe, FigureRecipe held)
    {
        var own = recipe.Skeleton.Bones.Count;
        return new Skeleton(recipe.Body, [.. recipe.MoreBones, .. held.MoreBones.Select(bone =>
            bone with { Parent = bone.Parent == 0 ? (int)BodyBone.Weapon : own + bone.Parent - 1 })]);
    }

    // It goes on wherever it can, so that the frame loop may wait for it.
    async Task Make()
    {
        try
        {
            await Make(paint).ConfigureAwait(false);
        }
        catch (FormatException exception)
        {
            Log.Error($"'{recipe.Address}' can't be painted with \"{paint}\": {exception.Message}");
            await Make("").ConfigureAwait(false);
        }
    }

    async Task Make(string withPaint)
    {
        var (body, thing) = (FigureMeshes.Of(recipe, withPaint), held == null ? null : FigureMeshes.Of(held, withPaint));
        var levels = await body.ConfigureAwait(false);
        if (thing != null)
        {
            var (things, own) = (await thing.ConfigureAwait(false), recipe.Skeleton.Bones.Count);
            levels = new FigureMeshes.Levels(
                levels.Near.With(things.Near, (int)BodyBone.Weapon, own),
                levels.Far.With(things.Far, (int)BodyBone.Weapon, own));
        }
        (near, far) = (levels.Near.ToData(), levels.Far.ToData());
    }
}

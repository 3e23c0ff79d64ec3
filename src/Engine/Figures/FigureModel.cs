using System.Diagnostics.CodeAnalysis;
using Engine.Animation;
using Engine.Drawing;
using Engine.Hosting;

namespace Engine.Figures;

/// <summary>A body with what it holds in its hands: one skeleton and one set of meshes, shared by all figures that look the same.</summary>
public sealed class FigureModel
{
    static readonly Dictionary<(string Mark, string? HeldMark, string Paint), FigureModel> Known = [];

    // Streets are large and many, and their meshes are soon read from the disk again: only those that are shown stay in memory.
    static readonly Dictionary<(string Mark, string Paint), WeakReference<FigureModel>> KnownScenery = [];

    readonly FigureRecipe recipe;
    readonly FigureRecipe? held;
    readonly bool isStill;
    string paint;
    Task? making;
    Task<MeshData>? makingFinest;
    MeshData? near;
    MeshData? far;

    FigureModel(FigureRecipe recipe, FigureRecipe? held, string paint, bool isStill)
    {
        (this.recipe, this.held, this.paint, this.isStill) = (recipe, held, paint, isStill);
        Skeleton = held == null ? recipe.Skeleton : Joined(recipe, held);
    }

    /// <summary>The bones of the body, followed by those of what it holds.</summary>
    public Skeleton Skeleton { get; }

    /// <summary>The finest mesh, for a figure that fills the picture, when it is ready. Asking begins to make it.</summary>
    public MeshData? Finest => PrepareFinest() is { IsCompletedSuccessfully: true } made ? made.Result : null;

    /// <summary>The mesh to be seen from far away, if it is ready. Asking makes nothing.</summary>
    internal MeshData? Ready => far;

    /// <summary>The model of a recipe, with something in its hands or not. The paint gives other colours to names: "cloth=#4D5A3A trim=cloth+".</summary>
    public static FigureModel Of(FigureRecipe recipe, FigureRecipe? held = null, string paint = "")
    {
        var look = (recipe.Mark, held?.Mark, paint);
        if (!Known.TryGetValue(look, out var model))
            Known[look] = model = new FigureModel(recipe, held, paint, isStill: false);
        return model;
    }

    /// <summary>Makes the meshes on other threads. Await it behind a loading screen; otherwise the figure appears when it is ready.</summary>
    public Task Prepare() => making ??= Make();

    /// <summary>Makes all meshes on other threads, for a figure that is about to fill the picture. The finest comes last: the figure is shown without it until then.</summary>
    public async Task PrepareForClose()
    {
        await Prepare().ConfigureAwait(false);
        await PrepareFinest().ConfigureAwait(false);
    }

    /// <summary>The meshes to be seen from near and from far away, when they are ready. Asking begins to make them.</summary>
    public bool TryGetMeshes([NotNullWhen(true)] out MeshData? nearMesh, [NotNullWhen(true)] out MeshData? farMesh)
    {
        Prepare();
        (nearMesh, farMesh) = (near, far);
        return nearMesh != null && farMesh != null;
    }

    /// <summary>The model of scenery, whose meshes need no bones.</summary>
    internal static FigureModel OfScenery(FigureRecipe recipe, string paint)
    {
        if (KnownScenery.TryGetValue((recipe.Mark, paint), out var reference) && reference.TryGetTarget(out var known))
            return known;
        var model = new FigureModel(recipe, null, paint, isStill: true);
        KnownScenery[(recipe.Mark, paint)] = new(model);
        return model;
    }

    internal static void ForgetAll()
    {
        Known.Clear();
        KnownScenery.Clear();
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

    Task<MeshData> PrepareFinest() => makingFinest ??= Make(SeenFrom.Close);

    async Task Make()
    {
        far = await Make(SeenFrom.Far).ConfigureAwait(false);
        near = await Make(SeenFrom.Near).ConfigureAwait(false);
    }

    // Continues on any thread, so that the frame loop may block while it waits for this.
    async Task<MeshData> Make(SeenFrom from)
    {
        SkinnedMesh mesh;
        try
        {
            mesh = await Join(from).ConfigureAwait(false);
        }
        catch (FormatException exception)
        {
            Log.Error($"'{recipe.Address}' can't be painted with \"{paint}\": {exception.Message}");
            paint = "";
            mesh = await Join(from).ConfigureAwait(false);
        }
        return isStill ? new MeshData(mesh.Vertices, mesh.Indices) : new MeshData(mesh.Vertices, mesh.Indices) { Bones = mesh.Bones };
    }

    async Task<SkinnedMesh> Join(SeenFrom from)
    {
        if (isStill)
            return await FigureMeshes.Make(recipe, paint, from).ConfigureAwait(false);
        var (body, thing) = (FigureMeshes.Of(recipe, paint, from), held == null ? null : FigureMeshes.Of(held, paint, from));
        var mesh = await body.ConfigureAwait(false);
        return thing == null ? mesh : mesh.With(await thing.ConfigureAwait(false), (int)BodyBone.Weapon, recipe.Skeleton.Bones.Count);
    }
}

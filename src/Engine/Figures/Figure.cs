using System.Diagnostics.CodeAnalysis;
using Engine.Animation;
using Engine.Drawing;
using Engine.Scenes;

namespace Engine.Figures;

/// <summary>Shows what a recipe describes: a body with something in its hands, a machine, a weapon, a thing.</summary>
public sealed class Figure : Component, ILateFrameUpdate
{
    readonly List<FigureFollower> followers = [];
    FigureModel? model;
    SkeletonPose? pose;
    Animator? animator;
    Figure? carrier;
    Figure? carried;
    int magazine = -1;

    /// <summary>What the figure is made of.</summary>
    public FigureRecipe? Recipe
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>What the figure holds in its hands.</summary>
    public FigureRecipe? Held
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Whether the figure shows what it holds. Otherwise another object does, which hangs on a socket of the hands.</summary>
    public bool ShowsHeld
    {
        get;
        set => Change(ref field, value);
    } = true;

    /// <summary>Other colours for names of the recipe: "cloth=#4D5A3A trim=cloth+".</summary>
    public string Paint
    {
        get;
        set => Change(ref field, value);
    } = "";

    /// <summary>Colours everything; white changes nothing.</summary>
    public Colour Tint { get; set; } = Colour.White;

    /// <summary>How far the figure is white, from 0 to 1: a hit.</summary>
    public float Flash { get; set; }

    /// <summary>Light, line and transparency of an effect, or nothing.</summary>
    public Coat? Coat { get; set; }

    /// <summary>Whether a thin dark line runs round the figure.</summary>
    public bool Outlined { get; set; } = true;

    /// <summary>Colour of a second, wider line round the whole outline; the more transparent, the narrower it is.</summary>
    public Colour Halo { get; set; }

    /// <summary>Whether the figure throws a shadow.</summary>
    public bool CastsShadow { get; set; } = true;

    /// <summary>Whether shadows fall on the figure. On a backdrop they would look like somebody who stands there.</summary>
    public bool TakesShadow { get; set; } = true;

    /// <summary>Skeleton and meshes, shared with all that look the same; none without a recipe.</summary>
    public FigureModel? Model
    {
        get
        {
            if (model == null && Recipe != null)
                Build(Recipe);
            return model;
        }
    }

    /// <summary>Where the bones are now; none without a recipe.</summary>
    public SkeletonPose? Pose => Model == null ? null : pose;

    /// <summary>Where in the world the figure and its size take the skeleton.</summary>
    public Matrix4x4 Place => Matrix4x4.CreateScale(Recipe?.Body?.Scale ?? 1) * Transform.Matrix;

    /// <summary>The meshes to be seen from near and from far away, when they are ready. What is carried waits for its carrier.</summary>
    public bool TryGetMeshes([NotNullWhen(true)] out MeshData? near, [NotNullWhen(true)] out MeshData? far)
    {
        (near, far) = (null, null);
        var isCarrierReady = carrier is not { IsLive: true, Model: { } bearer } || bearer.TryGetMeshes(out _, out _);
        return isCarrierReady && Model != null && Model.TryGetMeshes(out near, out far);
    }

    /// <summary>Where a socket is in the world and how it is turned; false if the recipe has none of that name.</summary>
    public bool TryGetSocket(string name, out Vector3 position, out Quaternion rotation)
    {
        (position, rotation) = (Transform.Position, Transform.Rotation);
        if (Model is not { } shown || !shown.TryFindSocket(name, out var bone, out var at))
            return false;
        var found = pose!.Bones[bone];
        position = Vector3.Transform(found.Point(at), Place);
        rotation = Transform.Rotation * found.Turn;
        return true;
    }

    /// <summary>Lets a figure that hangs on the socket of the weapon be what this one holds: the hands find its grips, and moves reach its bones.</summary>
    public void Carry(Figure thing)
    {
        (Held, ShowsHeld) = (thing.Recipe, false);
        (carried, thing.carrier) = (thing, this);
        thing.Transform.LocalScale = new Vector3(Recipe?.Body?.Scale ?? 1);
    }

    /// <inheritdoc/>
    public void OnLateUpdate(float deltaTime)
    {
        // What is carried moves right after its carrier, so that it is never a frame behind the hands.
        if (carrier is not { IsLive: true })
            Move(deltaTime);
    }

    internal void Add(FigureFollower follower) => followers.Add(follower);

    internal void Remove(FigureFollower follower) => followers.Remove(follower);

    void Move(float deltaTime)
    {
        if (Model is not { } shown)
            return;

        var place = Place;
        if (animator != null || Object.TryGet(out animator))
            animator.Step(deltaTime, Held?.Hold ?? default, pose!, shown.Skeleton);
        else if (shown.Skeleton.Bones.Count == 1 && followers.Count == 0)
            return;

        carrier?.animator?.MoveBonesOf(shown.Skeleton, pose!);
        pose!.Follow(deltaTime, place);
        if (magazine >= 0 && (carrier ?? this).animator is { } hands && hands.Magazine != Vector3.Zero)
            TakeMagazine(pose, hands.Magazine);
        foreach (var follower in followers)
            follower.Lead(this, pose);
        pose.SetMatrices();
        foreach (var follower in followers)
            follower.Follow(this);
        if (carried is { IsLive: true })
            carried.Move(deltaTime);
    }

    // Another look needs another model.
    void Change<T>(ref T part, T value)
    {
        if (!Equals(part, value))
            (part, model) = (value, null);
    }

    void Build(FigureRecipe recipe)
    {
        model = FigureModel.Of(recipe, ShowsHeld ? Held : null, Paint);
        pose = new SkeletonPose(model.Skeleton);
        magazine = model.Skeleton.Find("magazine");
    }

    // While a magazine is changed it is in the left hand, and now and then in a pocket.
    void TakeMagazine(SkeletonPose moved, Vector3 taken)
    {
        var hand = carrier?.LeftHandFromWeapon() ?? moved.Bones[(int)BodyBone.LeftHand];
        var held = new BonePose(hand.Point(new Vector3(0, -0.25f, 0.02f)), hand.Turn * Quaternion.CreateFromYawPitchRoll(0, MathF.PI, 0));
        ref var bone = ref moved[magazine];
        bone = new BonePose(Vector3.Lerp(bone.Position, held.Position, taken.X), Quaternion.Slerp(bone.Turn, held.Turn, taken.X));
        moved.Shrink(magazine, 1 - taken.Y);
    }

    BonePose LeftHandFromWeapon()
    {
        var (hand, weapon) = (Pose!.Bones[(int)BodyBone.LeftHand], Pose.Bones[(int)BodyBone.Weapon]);
        var back = Quaternion.Inverse(weapon.Turn);
        return new BonePose(Vector3.Transform(hand.Position - weapon.Position, back), back * hand.Turn);
    }
}

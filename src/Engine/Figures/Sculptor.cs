using Engine.Animation;
using Engine.Drawing;
using Engine.Drawing.Shapes;

namespace Engine.Figures;

/// <summary>Makes the mesh of a recipe.</summary>
sealed class Sculptor
{
    // How many sides round parts have, in parts of what the recipe says.
    const float FarDetail = 0.6f;
    const float CloseDetail = 1.7f;

    const float SmallestFarPart = 0.085f;
    const float SmallestFarPartOfStreet = 0.42f;

    // How far walls take light from a body; from a thing it depends on the size, from a gun to a whole street.
    const float BodyReach = 0.38f;
    const float PartOfThing = 0.14f;
    const float LeastReach = 0.14f;
    const float MostReach = 2.2f;

    readonly Skeleton skeleton;
    readonly bool isFar;
    readonly float smallestPart;
    readonly MeshBuilder builder;
    readonly List<BoneBlend> bones = [];
    int groundIndices;

    Sculptor(FigureRecipe recipe, SeenFrom from)
    {
        (skeleton, isFar) = (recipe.Skeleton, from == SeenFrom.Far);
        smallestPart = !isFar ? 0 : recipe.Ground == null ? SmallestFarPart : SmallestFarPartOfStreet;
        builder = new MeshBuilder { Detail = from switch { SeenFrom.Far => FarDetail, SeenFrom.Near => 1, _ => CloseDetail } };
    }

    public static SkinnedMesh Make(FigureRecipe recipe, Paint paint, SeenFrom from)
    {
        var sculptor = new Sculptor(recipe, from);
        sculptor.Add(recipe, recipe.Paint.Under(paint), Matrix4x4.Identity, bone: -1, chance: 1);
        var (vertices, indices) = sculptor.builder.ToArrays();
        var mesh = new SkinnedMesh(vertices, [.. sculptor.bones], indices);
        return recipe.Body == null ? LitThing(mesh, recipe.Lane, sculptor.groundIndices) : LitBody(mesh, recipe.Skeleton);
    }

    /// <summary>A bone by its name, or the one of that name on one side; -1 if there is none.</summary>
    public static int FindBone(Skeleton skeleton, string name, bool isRight) =>
        skeleton.Find(name) is >= 0 and var bone ? bone : skeleton.Find((isRight ? "right-" : "left-") + name);

    // A recipe that is used as a part of another one hangs on one bone as a whole.
    void Add(FigureRecipe recipe, Paint paint, Matrix4x4 world, int bone, int chance)
    {
        if (recipe.Ground != null)
            AddGround(recipe.Ground, paint, world, Math.Max(bone, 0));
        foreach (var part in recipe.Parts)
            for (var copy = 0; copy < part.Count; copy++)
            {
                if (part.OnRight)
                    Add(recipe, part, paint, world, bone, copy, chance, isRight: true);
                if (part.OnLeft)
                    Add(recipe, part, paint, world, bone, copy, chance, isRight: false);
            }
    }

    void AddGround(Ground ground, Paint paint, Matrix4x4 world, int bone)
    {
        var mark = builder.Mark;
        ground.Build(builder, paint, isFar);
        builder.Move(mark, world);
        if (mark.Index == 0)
            groundIndices = builder.Mark.Index;
        for (var i = mark.Vertex; i < builder.Count; i++)
            bones.Add(new BoneBlend((byte)bone, (byte)bone, 0));
    }

    void Add(FigureRecipe recipe, RecipePart part, Paint paint, Matrix4x4 world, int bone, int copy, int chance, bool isRight)
    {
        if (isFar && part.IsFine || part.Extent < smallestPart && part.Glow == 0)
            return;
        var place = part.PlaceOf(copy);
        var shown = Math.Max(bone, 0);
        if (bone < 0 && part.Bone != "")
        {
            // The left side is the mirrored right one, so both are built at the right joint.
            var built = FindBone(skeleton, part.Bone, isRight: true);
            place *= Matrix4x4.CreateScale(skeleton.SizeOn(built)) * Matrix4x4.CreateTranslation(skeleton.Joints[built]);
            shown = FindBone(skeleton, part.Bone, isRight);
        }
        if (!isRight)
            place *= Matrix4x4.CreateScale(-1, 1, 1);

        if (part.Used != null)
        {
            var colours = part.Used.Paint.Under(paint).Under(part.Repainted);
            var number = chance * 31 + copy;
            foreach (var spot in part.Spread?.Places() ?? [place])
                Add(part.Used, colours, recipe.OnGround(spot, isFar) * world, shown, number++);
            return;
        }
        place *= world;
        SetSurface(part, paint, Chance(part, copy, chance));
        var mark = builder.Mark;
        builder.FixedSides = part.Sides;
        if (part.Shape != null)
            Build(part, part.Shape, place);
        else
            BuildLimb(part, shown, place);
        Bind(part, mark.Vertex, shown, isRight);
    }

    void SetSurface(RecipePart part, Paint paint, float chance)
    {
        var colour = Vector3.Clamp(paint.Find(part.Colour) * (1 + part.Vary * chance), Vector3.Zero, Vector3.One) * 255;
        builder.Surface = (new Colour((byte)colour.X, (byte)colour.Y, (byte)colour.Z), part.Gloss, part.Glow);
    }

    void Build(RecipePart part, Shape shape, Matrix4x4 place)
    {
        if (isFar)
            shape = shape switch
            {
                Box box => box with { Bevel = 0 },
                Plate plate => plate with { Bevel = 0 },
                Cylinder cylinder => cylinder with { Bevel = 0 },
                _ => shape,
            };
        var mark = builder.Mark;
        shape.Build(builder);
        Place(part, mark, Matrix4x4.CreateRotationY(shape.Turn.Y * Shape.Degree), place);
        if (part.Hollow == 0 || shape is not Ball outside)
            return;
        mark = builder.Mark;
        (outside with { Size = outside.Size - new Vector3(part.Hollow * 2) }).Build(builder);
        foreach (ref var vertex in builder.Since(mark))
            vertex.Normal = -vertex.Normal;
        builder.TurnOver(mark);
        Place(part, mark, Matrix4x4.Identity, place);
    }

    void BuildLimb(RecipePart part, int bone, Matrix4x4 place)
    {
        const int Rings = 9;
        var (upper, lower) = (skeleton.Joints[bone].Y - skeleton.Joints[bone + 1].Y, skeleton.Joints[bone + 1].Y - skeleton.Joints[bone + 2].Y);
        var (points, radii) = (new Vector3[Rings], new float[Rings]);
        for (var i = 0; i < Rings; i++)
        {
            // More rings stand where the limb bends.
            var along = (ReadOnlySpan<float>)[0, 0.3f, 0.62f, 0.86f, 1, 1.14f, 1.4f, 1.7f, 2];
            points[i] = new Vector3(0, -MathF.Min(along[i], 1) * upper - MathF.Max(along[i] - 1, 0) * lower, 0);
            var radius = along[i] * 1.5f;
            var from = Math.Min(2, (int)radius);
            radii[i] = float.Lerp(part.Limb[from], part.Limb[from + 1], radius - from);
        }
        var mark = builder.Mark;
        new Hose(points, radii, 1).Build(builder);
        Place(part, mark, Matrix4x4.Identity, place);
    }

    void Place(RecipePart part, (int Vertex, int Index) mark, Matrix4x4 turn, Matrix4x4 place)
    {
        if (turn != Matrix4x4.Identity)
            builder.Move(mark, turn);
        var vertices = builder.Since(mark);
        if (part.Taper != Vector2.One || part.Wave != Vector2.Zero)
            Bend(part, vertices);
        Matrix4x4.Invert(place, out var inverse);
        var normals = Matrix4x4.Transpose(inverse);
        foreach (ref var vertex in vertices)
        {
            vertex.Position = Vector3.Transform(vertex.Position, place);
            vertex.Normal = Vector3.Normalize(Vector3.TransformNormal(vertex.Normal, normals));
        }
        if (place.GetDeterminant() < 0)
            builder.TurnOver(mark);
    }

    // Tapers a part towards its top and lays its lower edge in folds. The normals follow the bent surface.
    static void Bend(RecipePart part, Span<Vertex> vertices)
    {
        var (low, high) = Vertex.Bounds(vertices);
        foreach (ref var vertex in vertices)
        {
            const float Near = 0.002f;
            var position = vertex.Position;
            var x = Bent(position + new Vector3(Near, 0, 0)) - Bent(position - new Vector3(Near, 0, 0));
            var y = Bent(position + new Vector3(0, Near, 0)) - Bent(position - new Vector3(0, Near, 0));
            var z = Bent(position + new Vector3(0, 0, Near)) - Bent(position - new Vector3(0, 0, Near));
            var normal = vertex.Normal.X * Vector3.Cross(y, z) + vertex.Normal.Y * Vector3.Cross(z, x) + vertex.Normal.Z * Vector3.Cross(x, y);
            vertex.Normal = Vector3.Normalize(normal);
            vertex.Position = Bent(position);
        }

        Vector3 Bent(Vector3 point)
        {
            var height = (point.Y - low.Y) / (high.Y - low.Y);
            if (part.Wave.X != 0)
            {
                var around = MathF.Atan2(point.X, point.Z) * part.Wave.Y;
                var depth = part.Wave.X * (1 - height);
                var wider = 1 + depth * MathF.Sin(around + 1);
                point = new Vector3(point.X * wider, point.Y + depth * 0.35f * MathF.Cos(around / 2), point.Z * wider);
            }
            return point * new Vector3(float.Lerp(1, part.Taper.X, height), 1, float.Lerp(1, part.Taper.Y, height));
        }
    }

    void Bind(RecipePart part, int from, int bone, bool isRight)
    {
        var next = part.Limb.Length > 0 ? bone + 1 : part.Into != "" ? FindBone(skeleton, part.Into, isRight) : -1;
        for (var i = from; i < builder.Count; i++)
            if (next >= 0)
                bones.Add(new BoneBlend((byte)bone, (byte)next, BeyondJoint(builder[i].Y, next, part.Limb.Length > 0 ? 0.06f : 0.12f)));
            else if (part.Bends)
                bones.Add(OnBack(builder[i].Y));
            else
                bones.Add(new BoneBlend((byte)bone, (byte)bone, 0));
    }

    // From 0 above a joint to 1 below it.
    float BeyondJoint(float height, int bone, float softness) =>
        Math.Clamp((skeleton.Joints[bone].Y - height) / softness / 2 + 0.5f, 0, 1);

    // Shirts follow hips, spine and chest, one flowing into the next.
    BoneBlend OnBack(float height)
    {
        var belowChest = BeyondJoint(height, (int)BodyBone.Chest, 0.05f);
        return belowChest < 1
            ? new BoneBlend((byte)BodyBone.Chest, (byte)BodyBone.Spine, belowChest)
            : new BoneBlend((byte)BodyBone.Spine, (byte)BodyBone.Hips, BeyondJoint(height, (int)BodyBone.Spine, 0.05f));
    }

    static SkinnedMesh LitThing(SkinnedMesh mesh, Lane? lane, int groundIndices)
    {
        var (low, high) = Vertex.Bounds(mesh.Vertices);
        var size = high - low;
        var reach = Math.Clamp(MathF.Max(size.X, MathF.Max(size.Y, size.Z)) * PartOfThing, LeastReach, MostReach);

        var walls = new TriangleTree(mesh.Vertices, mesh.Indices);
        var shown = lane == null ? mesh : mesh.Only(lane.Seen(mesh, groundIndices, walls));
        Daylight.Bake(shown.Vertices, shown.Indices, walls, reach, float.NegativeInfinity);
        return shown;
    }

    // Light falls on a body that stands with its arms apart, or they would darken its sides for ever.
    static SkinnedMesh LitBody(SkinnedMesh mesh, Skeleton skeleton)
    {
        var posed = mesh.Posed(ArmsApart(skeleton));
        Daylight.Bake(posed, mesh.Indices, BodyReach, 0);
        for (var i = 0; i < posed.Length; i++)
        {
            ref var vertex = ref mesh.Vertices[i];
            vertex.Openness = MathF.Pow(posed[i].Openness, 1.25f);
            vertex.Colour = vertex.Colour.Shade(0.84f + 0.2f * Math.Clamp(vertex.Position.Y / 1.5f, 0, 1)); // darker towards the ground
        }
        return mesh;
    }

    static Matrix4x4[] ArmsApart(Skeleton skeleton)
    {
        var (pose, stance) = (new SkeletonPose(skeleton), new Stance(Stance.BodyParts));
        stance[PosePart.LetGo] = Vector3.One;
        stance[PosePart.RightHand] = new Vector3(0.45f, -0.1f, 0.2f);
        stance[PosePart.LeftHand] = new Vector3(-0.45f, -0.1f, 0.2f);
        stance[PosePart.RightFoot] = new Vector3(0.05f, 0, 0);
        stance[PosePart.LeftFoot] = new Vector3(-0.05f, 0, 0);
        new BodySolver(skeleton).Solve(stance, default, pose.Leaders);
        pose.Follow(0, Matrix4x4.Identity);
        pose.SetMatrices();
        return pose.Matrices;
    }

    // From -1 to 1, always the same for the same copy.
    static float Chance(RecipePart part, int copy, int chance)
    {
        var wave = MathF.Sin(part.At.X * 12.7f + part.At.Y * 31.1f + part.At.Z * 7.4f + copy * 3.1f + chance) * 43758.547f;
        return (wave - MathF.Floor(wave)) * 2 - 1;
    }
}

namespace Engine.Animation;

/// <summary>Where the bones of one figure are now.</summary>
public sealed class SkeletonPose
{
    // How far hanging parts stay upright when the bone turns on which they hang, from 0 to 1.
    const float Uprightness = 0.7f;

    // A figure that moves this far at once was put there, and its hanging parts don't fly after it.
    const float Jump = 1.5f;

    readonly Skeleton skeleton;
    readonly BonePose[] bones;
    readonly BonePose[] shifts;
    readonly Vector3[] tips;
    readonly Vector3[] tipSpeeds;
    readonly int firstFollower;
    float time;
    int shrunk = -1;
    float shrunkSize;

    /// <summary>A skeleton at rest.</summary>
    public SkeletonPose(Skeleton skeleton)
    {
        this.skeleton = skeleton;
        bones = [.. skeleton.Joints.Select(joint => new BonePose(joint, Quaternion.Identity))];
        shifts = [.. bones.Select(_ => new BonePose(Vector3.Zero, Quaternion.Identity))];
        (tips, tipSpeeds) = (new Vector3[bones.Length], new Vector3[bones.Length]);
        Array.Fill(tips, new Vector3(float.PositiveInfinity)); // nowhere yet
        Matrices = GC.AllocateArray<Matrix4x4>(bones.Length, pinned: true);
        firstFollower = skeleton.Body == null ? 1 : (int)BodyBone.Weapon + 1;
        SetMatrices();
    }

    /// <summary>Takes points of the resting figure to where the bones have moved them, a matrix a bone.</summary>
    public Matrix4x4[] Matrices { get; }

    /// <summary>The bones in the figure's space.</summary>
    public ReadOnlySpan<BonePose> Bones => bones;

    /// <summary>The bones that a solver sets. All others follow their parents.</summary>
    internal Span<BonePose> Leaders => bones.AsSpan(0, firstFollower);

    /// <summary>A bone that is put somewhere after all have followed.</summary>
    internal ref BonePose this[int bone] => ref bones[bone];

    /// <summary>Keeps a follower away from its place on its parent.</summary>
    internal void Shift(int bone, Vector3 way, Quaternion turn) => shifts[bone] = new BonePose(way, turn);

    /// <summary>Lets everything that hangs on the set bones follow them, swing and spin.</summary>
    internal void Follow(float deltaTime, in Matrix4x4 world)
    {
        time += deltaTime;
        for (var i = firstFollower; i < bones.Length; i++)
        {
            var bone = skeleton.Bones[i];
            var parent = bones[bone.Parent];
            bones[i] = new BonePose(parent.Point(skeleton.Joints[i] - skeleton.Joints[bone.Parent] + shifts[i].Position), parent.Turn * shifts[i].Turn);
            if (bone.Spin != Vector3.Zero)
            {
                var turn = bone.Spin * (MathF.PI / 180 * time);
                bones[i].Turn *= Quaternion.CreateFromYawPitchRoll(turn.Y, turn.X, turn.Z);
            }
            if (bone.Hang != Vector3.Zero)
                Swing(i, bone, deltaTime, world);
        }
    }

    /// <summary>Makes a bone smaller this time; 0 hides it.</summary>
    internal void Shrink(int bone, float size) => (shrunk, shrunkSize) = (bone, size);

    internal void SetMatrices()
    {
        for (var i = 0; i < bones.Length; i++)
        {
            var matrix = Matrix4x4.CreateFromQuaternion(bones[i].Turn);
            if (i == shrunk)
                matrix = Matrix4x4.CreateScale(shrunkSize) * matrix;
            matrix.Translation = bones[i].Position - Vector3.TransformNormal(skeleton.Joints[i], matrix);
            Matrices[i] = matrix;
        }
        shrunk = -1;
    }

    // The loose end is a weight on a spring in the world. The bone points at it.
    void Swing(int index, Bone bone, float deltaTime, in Matrix4x4 world)
    {
        ref var pose = ref bones[index];
        var carried = Vector3.Transform(bone.Hang, pose.Turn);
        var rest = Vector3.Transform(pose.Position + Vector3.Lerp(carried, bone.Hang, Uprightness), world);
        ref var tip = ref tips[index];
        ref var speed = ref tipSpeeds[index];
        // A negation, so that it also holds for NaN: a figure that was shrunk to nothing has had no place at all.
        if (!(Vector3.DistanceSquared(tip, rest) <= Jump * Jump))
            (tip, speed) = (rest, Vector3.Zero);

        var pull = float.Lerp(300, 70, bone.Looseness);
        var friction = float.Lerp(2, 0.35f, bone.Looseness) * MathF.Sqrt(pull);
        speed = (speed + (rest - tip) * pull * deltaTime) / (1 + friction * deltaTime);
        tip += speed * deltaTime;

        Matrix4x4.Invert(world, out var toFigure);
        var direction = Vector3.Transform(tip, toFigure) - pose.Position;
        pose.Turn = Between(carried, direction) * pose.Turn;
    }

    // The shortest turn from one direction to another.
    static Quaternion Between(Vector3 from, Vector3 to)
    {
        var product = MathF.Sqrt(from.LengthSquared() * to.LengthSquared());
        return Quaternion.Normalize(new Quaternion(Vector3.Cross(from, to), product + Vector3.Dot(from, to)));
    }
}

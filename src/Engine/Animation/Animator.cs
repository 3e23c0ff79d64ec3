using Engine.Hosting;
using Engine.Scenes;

namespace Engine.Animation;

/// <summary>Moves the figure on the same object. The game sets parameters; what they do stands in the set of moves.</summary>
public sealed class Animator : Component
{
    const float RecoilFade = 11;

    // A little before 0, so that events at 0 are still to come.
    const float BeforeStart = -1e-6f;

    // No body turns farther than this without its feet.
    const float WidestAim = 1.3f;

    MoveSet? moves;
    Stance stance = new(Stance.BodyParts);
    Progress[] progress = [];
    float[] values = [];
    float[] layerWeights = [];
    Skeleton? skeleton;
    BodySolver? solver;
    int[] namedBones = [];
    Vector3 lastPlace;
    float recoil;

    /// <summary>What the body can do. Setting it begins anew, with all parameters at 0.</summary>
    public MoveSet? Moves
    {
        get => moves;
        set
        {
            moves = value;
            skeleton = null;
            stance = new Stance(value?.StanceParts ?? Stance.BodyParts);
            progress = new Progress[value?.Moves.Count ?? 0];
            values = new float[value?.Parameters.Count ?? 0];
            layerWeights = new float[value?.Layers.Count ?? 0];
            Restart();
        }
    }

    /// <summary>The point of the world that the body aims at; straight ahead without one.</summary>
    public Vector3? AimTarget { get; set; }

    /// <summary>How far body and weapon turn to the aim, from 0 to 1.</summary>
    public float AimWeight { get; set; } = 1;

    /// <summary>Whether moves raise their events.</summary>
    public bool RaisesEvents { get; set; } = true;

    /// <summary>A move has come to one of its events.</summary>
    public event Action<string>? EventRaised;

    /// <summary>The number that stands for a parameter's name, for code that sets it often.</summary>
    public static int Id(string parameter) => MoveSet.IdOf(parameter);

    /// <summary>Forgets all moves and sets all parameters to 0, as for a figure that is used again.</summary>
    public void Restart()
    {
        Array.Clear(values);
        // A start condition that holds from the beginning doesn't start its move.
        for (var i = 0; i < progress.Length; i++)
            progress[i] = new Progress { WasOn = moves!.Moves[i].Start?.Value(values) > 0.5f };
    }

    /// <summary>Sets a parameter.</summary>
    public void SetFloat(int id, float value)
    {
        if (moves?.Find(id) is >= 0 and var place)
            values[place] = value;
    }

    /// <summary>Sets a parameter.</summary>
    public void SetFloat(string name, float value) => SetFloat(Id(name), value);

    /// <summary>Sets a parameter.</summary>
    public void SetInteger(int id, int value) => SetFloat(id, value);

    /// <summary>Sets a parameter.</summary>
    public void SetInteger(string name, int value) => SetFloat(Id(name), value);

    /// <summary>Sets a parameter.</summary>
    public void SetBool(int id, bool value) => SetFloat(id, value ? 1 : 0);

    /// <summary>Sets a parameter.</summary>
    public void SetBool(string name, bool value) => SetBool(Id(name), value);

    /// <summary>Starts whatever follows from a trigger.</summary>
    public void SetTrigger(int id) => SetFloat(id, 1);

    /// <summary>Starts whatever follows from a trigger.</summary>
    public void SetTrigger(string name)
    {
        if (moves != null && moves.Find(Id(name)) < 0)
            Log.Warning($"'{moves.Address}' has no trigger '{name}', so '{Object}' does nothing");
        SetTrigger(Id(name));
    }

    /// <summary>The value of a parameter; a bool is 0 or 1.</summary>
    public float Get(string name) => moves?.Find(Id(name)) is >= 0 and var place ? values[place] : 0;

    /// <summary>Whether the figure still does what a parameter calls for; a move takes a moment to go.</summary>
    public bool Shows(string parameter)
    {
        var place = moves?.Find(Id(parameter)) ?? -1;
        for (var i = 0; i < progress.Length; i++)
            if (progress[i].Weight > 0 && moves!.Moves[i].When?.Wants(place) == true)
                return true;
        return false;
    }

    /// <summary>The number of a layer, or -1.</summary>
    public int FindLayer(string name)
    {
        for (var i = 0; i < layerWeights.Length; i++)
            if (moves!.Layers[i] == name)
                return i;
        return -1;
    }

    /// <summary>How much the moves of a layer count, from 0 to 1.</summary>
    public float GetLayerWeight(int layer) => layer >= 0 ? layerWeights[layer] : 0;

    /// <summary>Lets the moves of a layer count more or less.</summary>
    public void SetLayerWeight(int layer, float weight)
    {
        if (layer >= 0)
            layerWeights[layer] = Math.Clamp(weight, 0, 1);
    }

    /// <summary>Pushes the weapon back into the shoulder, as a shot does; 1 is a heavy one.</summary>
    public void Recoil(float strength) => recoil = MathF.Min(1.5f, recoil + strength);

    /// <summary>Brings the figure on by some seconds.</summary>
    internal void Step(float deltaTime, in WeaponHold hold, SkeletonPose pose, Skeleton moved)
    {
        if (moves == null)
            return;
        if (skeleton != moved)
            Learn(moves, moved);
        stance.Clear();
        for (var i = 0; i < progress.Length; i++)
            Advance(moves.Moves[i], ref progress[i], deltaTime);
        for (var i = 0; i < moves.Triggers.Count; i++)
            values[moves.Triggers[i]] = 0;

        if (solver != null)
            MoveBody(solver, deltaTime, hold, pose);
        else
            pose.Leaders[0] = new BonePose(stance[PosePart.Body], BodySolver.Turn(stance[PosePart.BodyTurn]));
        for (var i = 0; i < namedBones.Length; i++)
            if (namedBones[i] >= 0)
                pose.Shift(namedBones[i], stance[moves.Bones[i].Place], BodySolver.Turn(stance[moves.Bones[i].Turn]));
    }

    /// <summary>Lets the moves reach the bones of another figure, which the body holds.</summary>
    internal void MoveBonesOf(Skeleton thing, SkeletonPose pose)
    {
        for (var i = 0; i < namedBones.Length; i++)
            if (moves!.Bones[i] is var named && thing.Find(named.Name) is >= 0 and var bone)
                pose.Shift(bone, stance[named.Place], BodySolver.Turn(stance[named.Turn]));
    }

    /// <summary>How far the magazine is in the left hand, and how far it is out of sight.</summary>
    internal Vector3 Magazine => stance[PosePart.Magazine];

    void Learn(MoveSet set, Skeleton moved)
    {
        skeleton = moved;
        solver = moved.Body == null ? null : new BodySolver(moved);
        namedBones = [.. set.Bones.Select(bone => moved.Find(bone.Name))];
        lastPlace = Transform.Position;
    }

    void Advance(Move move, ref Progress state, float deltaTime)
    {
        var goal = move.When?.Value(values) ?? 1;
        if (move.Start != null)
        {
            var isOn = move.Start.Value(values) > 0.5f;
            if (isOn && !state.WasOn)
                (state.Time, state.IsPlaying) = (BeforeStart, true);
            state.WasOn = isOn;
            if (!state.IsPlaying)
                goal = 0;
        }
        if (move.Layer >= 0)
            goal *= layerWeights[move.Layer];
        var ease = goal > state.Weight ? move.Ease : move.EaseOut;
        var change = ease > 0 ? deltaTime / ease : 1;
        state.Weight = Math.Clamp(goal, state.Weight - change, state.Weight + change);
        if (state.Weight <= 0 && !state.IsPlaying)
        {
            state.Time = BeforeStart;
            return;
        }

        Proceed(move, ref state, deltaTime);
        var weight = state.Weight * state.Weight * (3 - 2 * state.Weight);
        foreach (var track in move.Tracks)
        {
            ref var value = ref stance[track.Part];
            value = move.IsAdded ? value + track.At(state.Time) * weight : Vector3.Lerp(value, track.At(state.Time), weight);
        }
    }

    void Proceed(Move move, ref Progress state, float deltaTime)
    {
        var from = state.Time;
        state.Time += deltaTime * move.Rate * (move.RateParameter >= 0 ? values[move.RateParameter] : 1);
        if (state.Weight > 0) // a move that was broken off goes on unseen, and raises no events
            RaiseEvents(move, from, state.Time);
        if (state.Time < 1)
            return;
        state.IsPlaying &= move.IsRepeated;
        state.Time = move.IsRepeated ? state.Time - MathF.Floor(state.Time) : 1;
        if (move.IsRepeated)
            RaiseEvents(move, BeforeStart, state.Time);
    }

    void RaiseEvents(Move move, float after, float until)
    {
        foreach (var (time, name) in move.Events)
            if (time > after && time <= until)
                Raise(name);
    }

    void Raise(string name)
    {
        if (RaisesEvents)
            EventRaised?.Invoke(name);
    }

    void MoveBody(BodySolver body, float deltaTime, in WeaponHold hold, SkeletonPose pose)
    {
        var size = body.Skeleton.Body!.Scale;
        recoil *= MathF.Exp(-RecoilFade * deltaTime);
        body.Recoil = recoil;
        body.Breath += deltaTime;
        body.Aim = Aim(pose.Bones[(int)BodyBone.Weapon].Point(hold.Stock) * size);

        var way = Vector3.Transform(Transform.Position - lastPlace, Quaternion.Inverse(Transform.Rotation)) / (Transform.Scale.X * size);
        lastPlace = Transform.Position;
        var walk = stance[PosePart.Walk];
        if (walk.X > 0 && deltaTime > 0 && body.Gait.Advance(way, walk.Y, deltaTime) && moves!.Footstep is { } footstep)
            Raise(footstep);
        body.Solve(stance, hold, pose.Leaders);
    }

    // Down and to the right, as turns are, seen from the shoulder on which the weapon rests.
    Vector2 Aim(Vector3 shoulder)
    {
        if (AimTarget is not { } target)
            return Vector2.Zero;
        var way = Transform.InversePoint(target) - shoulder;
        var turn = new Vector2(-MathF.Atan2(way.Y, MathF.Sqrt(way.X * way.X + way.Z * way.Z)), MathF.Atan2(way.X, way.Z));
        return Vector2.Clamp(turn, new Vector2(-WidestAim), new Vector2(WidestAim)) * AimWeight;
    }

    struct Progress
    {
        public float Weight;
        public float Time;
        public bool IsPlaying;
        public bool WasOn;
    }
}

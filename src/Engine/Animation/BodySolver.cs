/*
 * Works out the position and turn of each body bone from a stance, working outwards from the hips.
 * The trunk comes first, then the weapon from the chest, then the arms from chest and weapon, then
 * the legs from the hips; a turn of the whole body is laid over the finished pose. Aim, Recoil,
 * Breath and Gait are set or advanced by the caller and only read here, so solving again without a
 * change gives the same pose.
 */
namespace Engine.Animation;

/// <summary>Finds the bones of a body on two legs for a stance: hands reach for the weapon, feet for the ground.</summary>
sealed class BodySolver(Skeleton skeleton)
{
    const float Fist = 0.075f;

    /// <summary>
    /// The skeleton must have a Body; the arms take their lengths from it.
    /// </summary>
    readonly BodyMeasures measures = skeleton.Body!;

    public Skeleton Skeleton => skeleton;

    /// <summary>The turn towards what the figure aims at, in radians: down and to the right.</summary>
    public Vector2 Aim { get; set; }

    /// <summary>The push of the last shots, from 0 to about 1.</summary>
    public float Recoil { get; set; }

    public Gait Gait { get; } = new();

    /// <summary>Seconds of breathing.</summary>
    public float Breath { get; set; }

    /// <summary>
    /// The span is indexed by BodyBone and must reach at least to Weapon. The order of the steps
    /// matters, as each reads bones that an earlier one has written.
    /// </summary>
    public void Solve(Stance stance, in WeaponHold hold, Span<BonePose> bones)
    {
        SetTrunk(stance, bones);
        SetWeapon(stance, hold, bones);
        SetArms(stance, hold, bones);
        SetLeg(stance, bones, BodyBone.RightLeg, stance[PosePart.RightFoot], stance[PosePart.RightFootTurn]);
        SetLeg(stance, bones, BodyBone.LeftLeg, stance[PosePart.LeftFoot], stance[PosePart.LeftFootTurn]);
        // The whole body moves last and as one piece, so hands stay on the weapon. Bones after
        // Weapon are left alone.
        if (stance[PosePart.Body] != Vector3.Zero || stance[PosePart.BodyTurn] != Vector3.Zero)
            MoveAll(stance[PosePart.Body], Turn(stance[PosePart.BodyTurn]), bones[..((int)BodyBone.Weapon + 1)]);
    }

    public static Quaternion Turn(Vector3 turn) => Quaternion.CreateFromYawPitchRoll(turn.Y, turn.X, turn.Z);

    void SetTrunk(Stance stance, Span<BonePose> bones)
    {
        // Shares of the aim grow from bone to bone and don't add up, since each turn is given in
        // the figure's space: for a yaw of 1 the hips turn 0.35, the spine 0.65, the chest 0.92
        // and the head 1.
        var aim = new Vector3(Aim, 0) * stance[PosePart.Aim].X;
        var (pitch, yaw) = (new Vector3(aim.X, 0, 0), new Vector3(0, aim.Y, 0));
        var (hips, chest) = (stance[PosePart.HipsTurn], stance[PosePart.ChestTurn]);

        // A walking body rises and falls twice in a full step, and its hips swing against its shoulders.
        var (swing, sway) = Gait.Swing;
        var walk = stance[PosePart.Walk];
        var striding = walk.X * walk.Y;
        // The absolute value gives two rises in a full step. With walk.X at 1 and steps of 0.8 m,
        // the hips rise by up to 0.04 m.
        var bounce = new Vector3(sway * 0.012f, MathF.Abs(swing) * 0.05f * striding, 0) * walk.X;
        var twist = new Vector3(0, -sway * 0.16f * striding, sway * 0.03f * walk.X);

        bones[(int)BodyBone.Hips] = new BonePose(Joint(BodyBone.Hips) + stance[PosePart.Hips] + bounce, Turn(hips + yaw * 0.35f + twist));
        Attach(bones, BodyBone.Spine, BodyBone.Hips, Turn((hips + chest) / 2 + pitch * 0.25f + yaw * 0.65f));
        Attach(bones, BodyBone.Chest, BodyBone.Spine, Turn(chest + pitch * 0.5f + yaw * 0.92f - twist - new Vector3(Recoil * 0.08f, 0, 0)));
        // Breathing lifts the chest by up to 6 mm before head and arms are attached, so they rise
        // with it.
        bones[(int)BodyBone.Chest].Position += new Vector3(0, MathF.Sin(Breath * 1.7f) * 0.006f, 0);
        Attach(bones, BodyBone.Head, BodyBone.Chest, Turn(stance[PosePart.HeadTurn] + pitch * 0.8f + yaw));
        // Only the positions count here; SetArm and SetLeg fill in the turns once they know where
        // the limb reaches.
        Attach(bones, BodyBone.RightArm, BodyBone.Chest, default);
        Attach(bones, BodyBone.LeftArm, BodyBone.Chest, default);
        Attach(bones, BodyBone.RightLeg, BodyBone.Hips, default);
        Attach(bones, BodyBone.LeftLeg, BodyBone.Hips, default);
    }

    void SetWeapon(Stance stance, in WeaponHold hold, Span<BonePose> bones)
    {
        var aim = new Vector3(Aim.X - Recoil * 0.07f, Aim.Y, 0) * stance[PosePart.Aim].X;
        var turn = Turn(stance[PosePart.WeaponTurn] + aim);
        var stock = bones[(int)BodyBone.Chest].Point(stance[PosePart.Weapon]);
        // The weapon is placed backwards from its stock, so that the stock meets its point at the
        // chest. A Recoil of 1 pushes it 0.07 m back along the weapon's own Z.
        bones[(int)BodyBone.Weapon] = new BonePose(stock - Vector3.Transform(hold.Stock + new Vector3(0, 0, 0.07f * Recoil), turn), turn);
    }

    void SetArms(Stance stance, in WeaponHold hold, Span<BonePose> bones)
    {
        var (chest, weapon) = (bones[(int)BodyBone.Chest], bones[(int)BodyBone.Weapon]);
        var letGo = stance[PosePart.LetGo];
        var right = Vector3.Lerp(weapon.Point(hold.Grip), chest.Point(stance[PosePart.RightHand]), letGo.X);
        // The left hand first slides along the weapon by Z, then leaves it by Y. With Y at 1 it is
        // at its place from the chest, whatever Z is.
        var left = weapon.Point(Vector3.Lerp(hold.Fore, hold.Magazine, letGo.Z));
        left = Vector3.Lerp(left, chest.Point(stance[PosePart.LeftHand]), letGo.Y);
        // Elbows point outwards, down and back, and turn with the chest.
        SetArm(bones, BodyBone.RightArm, right, Vector3.Transform(new Vector3(0.8f, -0.75f, -0.35f), chest.Turn));
        SetArm(bones, BodyBone.LeftArm, left, Vector3.Transform(new Vector3(-0.8f, -0.75f, -0.35f), chest.Turn));
    }

    void SetArm(Span<BonePose> bones, BodyBone arm, Vector3 target, Vector3 elbow)
    {
        var (upper, lower) = (BodyMeasures.UpperArm * measures.Arm, BodyMeasures.Forearm * measures.Arm);
        ref var shoulder = ref bones[(int)arm];
        // The forearm is lengthened by the fist, so that the fist and not the wrist reaches the
        // target. The wrist is then set back along it: with Arm at 1, at 0.23 / 0.305, about three
        // quarters of the way from the elbow.
        var reach = new Reach(shoulder.Position, target, upper, lower + Fist, elbow, isKnee: false);
        shoulder.Turn = reach.UpperTurn;
        bones[(int)arm + 1] = new BonePose(reach.Middle, reach.LowerTurn);
        bones[(int)arm + 2] = new BonePose(Vector3.Lerp(reach.Middle, reach.End, lower / (lower + Fist)), reach.LowerTurn);
    }

    void SetLeg(Stance stance, Span<BonePose> bones, BodyBone leg, Vector3 foot, Vector3 footTurn)
    {
        var isRight = leg == BodyBone.RightLeg;
        var walk = stance[PosePart.Walk];
        // Steps are blended in by walk.X, so at 0.5 the foot is half-way between the stance's
        // place and the gait's.
        if (walk.X > 0)
        {
            var (step, heel) = Gait.Foot(isRight, walk.Y, walk.Z);
            foot = Vector3.Lerp(foot, step, walk.X);
            footTurn = Vector3.Lerp(footTurn, new Vector3(heel, 0, 0), walk.X);
        }
        var (knee, ankle) = (Joint(leg + 1), Joint(leg + 2));
        ref var hip = ref bones[(int)leg];
        var ahead = Vector3.Transform(new Vector3(isRight ? 0.2f : -0.2f, 0, 1), bones[(int)BodyBone.Hips].Turn);
        // The target is counted from the resting ankle, not from the hips, so feet stay put while
        // the hips sink or sway. Height differences serve as lengths because a leg's joints rest
        // straight above each other.
        var reach = new Reach(hip.Position, ankle + foot, Joint(leg).Y - knee.Y, knee.Y - ankle.Y, ahead, isKnee: true);
        hip.Turn = reach.UpperTurn;
        bones[(int)leg + 1] = new BonePose(reach.Middle, reach.LowerTurn);
        bones[(int)leg + 2] = new BonePose(reach.End, Turn(footTurn + new Vector3(0, Aim.Y * stance[PosePart.Aim].X * 0.25f, 0)));
    }

    void MoveAll(Vector3 way, Quaternion turn, Span<BonePose> bones)
    {
        // The pivot is the resting place of the hips, not where the stance has moved them.
        var middle = Joint(BodyBone.Hips);
        foreach (ref var bone in bones)
            bone = new BonePose(middle + way + Vector3.Transform(bone.Position - middle, turn), turn * bone.Turn);
    }

    Vector3 Joint(BodyBone bone) => skeleton.Joints[(int)bone];

    /// <summary>
    /// The parent must be posed already. Its turn carries the joint along, but the bone's own turn
    /// is taken as given and not added to the parent's.
    /// </summary>
    void Attach(Span<BonePose> bones, BodyBone bone, BodyBone parent, Quaternion turn) =>
        bones[(int)bone] = new BonePose(bones[(int)parent].Point(Joint(bone) - Joint(parent)), turn);
}

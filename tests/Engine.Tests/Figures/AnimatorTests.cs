using System.Numerics;
using Engine.Animation;
using Engine.Assets;
using Engine.Figures;
using Engine.Scenes;
using Engine.Tests.Assets;

namespace Engine.Tests.Figures;

public sealed class AnimatorTests : IDisposable
{
    const float Frame = 1 / 60f;

    readonly TemporaryContent content = new();
    readonly SceneTree scenes = new();
    readonly List<string> events = [];

    public void Dispose() => content.Dispose();

    [Fact]
    public void A_move_raises_its_events_in_order_in_the_time_that_a_parameter_gives()
    {
        var (animator, _) = Stand("float Speed\ntrigger Wave\nmove Wave on=Wave rate=Speed\n0 Begin\n.5 Half\n1 End");
        animator.SetFloat("Speed", 0.5f);
        Run(1);
        Assert.Empty(events);

        animator.SetTrigger("Wave");
        Run(0.9f);
        Assert.Equal(["Begin"], events);
        Run(0.2f);
        Assert.Equal(["Begin", "Half"], events);
        Run(3);
        Assert.Equal(["Begin", "Half", "End"], events);

        animator.SetTrigger("Wave");
        Run(Frame);
        Assert.Equal("Begin", events[^1]);
    }

    [Fact]
    public void Later_moves_cover_earlier_ones_as_far_as_their_parameter_and_layer_say()
    {
        var (animator, figure) = Stand("""
            float Crouch
            bool IsTired
            layer Mood
            move Stand
              hips=0,0,0
            move Crouch when=Crouch*!IsTired
              hips=0,-.4,0
            move Lean layer=Mood
              hips=0,0,.2
            """);
        float Height() => figure.Pose!.Bones[(int)BodyBone.Hips].Position.Y;

        Run(Frame);
        var upright = Height();
        animator.SetFloat("Crouch", 1);
        Run(Frame);
        Assert.Equal(upright - 0.4f, Height(), 2);
        animator.SetBool("IsTired", true);
        Run(Frame);
        Assert.Equal(upright, Height(), 2);

        animator.SetLayerWeight(animator.FindLayer("Mood"), 5);
        Run(Frame);
        Assert.Equal(0.2f, figure.Pose!.Bones[(int)BodyBone.Hips].Position.Z, 2);
    }

    [Fact]
    public void A_move_may_go_more_slowly_than_it_comes()
    {
        var (animator, figure) = Stand("bool IsDown\nmove Fall when=IsDown ease=.1 easeOut=.5\nhips=0,0,-.2");
        float Depth() => -figure.Pose!.Bones[(int)BodyBone.Hips].Position.Z;
        animator.SetBool("IsDown", true);
        Run(0.1f);
        Assert.Equal(0.2f, Depth(), 2);

        animator.SetBool("IsDown", false);
        Run(0.25f);
        Assert.Equal(0.1f, Depth(), 2);
        Run(0.25f);
        Assert.Equal(0, Depth(), 2);
    }

    [Fact]
    public void Only_what_comes_true_starts_a_move()
    {
        var (animator, _) = Stand("bool IsJumping\nmove Land on=!IsJumping takes=.1\n0 OnLand");
        Run(0.5f);
        animator.SetBool("IsJumping", true);
        Run(0.5f);
        Assert.Empty(events);
        animator.SetBool("IsJumping", false);
        Run(0.5f);
        Assert.Equal(["OnLand"], events);
    }

    [Theory]
    [InlineData(1 / 144f)]
    [InlineData(1 / 10f)]
    public void What_hangs_stays_behind_and_comes_to_rest(float frame)
    {
        var assets = content.With("figures/Ghost.txt", "bone tail root 0,1,0 hang=0,-.4,0 loose=1\nsocket tip tail 0,-.4,0").Open();
        var figure = new SceneObject("Ghost", scenes.Root).Add(new Figure { Recipe = assets.Load<FigureRecipe>("figures/Ghost") });
        float Behind()
        {
            figure.TryGetSocket("tip", out var tip, out _);
            return figure.Transform.Position.Z - tip.Z;
        }

        scenes.LateUpdate(frame);
        Assert.Equal(0, Behind(), 4);
        var farthest = 0f;
        for (var time = 0f; time < 0.5f; time += frame)
        {
            figure.Transform.Position += new Vector3(0, 0, 4 * frame);
            scenes.LateUpdate(frame);
            farthest = MathF.Max(farthest, Behind());
        }
        Assert.InRange(farthest, 0.05f, 0.4f);
        for (var time = 0f; time < 4; time += frame)
            scenes.LateUpdate(frame);
        Assert.InRange(Behind(), -0.01f, 0.01f);
    }

    [Fact]
    public void A_figure_that_was_shrunk_to_nothing_swings_again_when_it_grows()
    {
        var assets = content.With("figures/Ghost.txt", "bone tail root 0,1,0 hang=0,-.4,0\nbone end tail 0,-.4,0 hang=0,-.4,0\nsocket tip end 0,-.4,0").Open();
        var figure = new SceneObject("Ghost", scenes.Root).Add(new Figure { Recipe = assets.Load<FigureRecipe>("figures/Ghost") });
        foreach (var scale in (float[])[1, 0, 1])
        {
            figure.Transform.LocalScale = new Vector3(scale);
            Run(0.1f);
        }
        figure.TryGetSocket("tip", out var tip, out _);
        Assert.True(Vector3.Distance(new Vector3(0, 0.2f, 0), tip) < 0.01f, $"the tail ends at {tip}");
    }

    [Fact]
    public void A_thing_without_a_body_moves_by_the_names_of_its_bones()
    {
        var assets = content.With("figures/Moves.txt", "float Open\nmove Open when=Open\nlid.turn=-90 body=0,1,0")
            .With("figures/Chest.txt", "bone lid root 0,1,0\nsocket rim lid 0,0,1")
            .Open();
        var placed = new SceneObject("Chest", scenes.Root);
        var animator = placed.Add(new Animator { Moves = assets.Load<MoveSet>("figures/Moves") });
        var figure = placed.Add(new Figure { Recipe = assets.Load<FigureRecipe>("figures/Chest") });
        Run(Frame);
        Assert.True(figure.TryGetSocket("rim", out var rim, out _));
        Assert.Equal(new Vector3(0, 1, 1), rim);

        animator.SetFloat("Open", 1);
        Run(Frame);
        figure.TryGetSocket("rim", out rim, out _);
        Assert.True(Vector3.Distance(new Vector3(0, 3, 0), rim) < 1e-4f);
    }

    [Theory]
    [InlineData("move Crouch when=Crouhc", "there is no parameter 'Crouhc' (did you mean 'Crouch'?)")]
    [InlineData("move Crouch\nhisp=0,1,0", "'hisp' is no part of a pose (did you mean 'hips'?)")]
    [InlineData("move Crouch layer=Top", "there is no layer 'Top'")]
    [InlineData("hips=0,1,0", "a pose belongs below the move that it is part of")]
    public void A_fault_names_its_line(string text, string expected)
    {
        content.With("figures/Moves.txt", "float Crouch\n" + text);
        var fault = Assert.Throws<ContentException>(() => content.Open().Load<MoveSet>("figures/Moves"));
        Assert.StartsWith("content/figures/Moves.txt(", fault.Message);
        Assert.Contains(expected, fault.Message);
    }

    [Theory]
    [InlineData(0, 1.2f, 12)]
    [InlineData(6, 4, 9)]
    [InlineData(-8, 0, 8)]
    public void The_weapon_points_at_the_aim(float x, float y, float z)
    {
        var (animator, figure) = Stand("move Aim\nweapon=.15,.2,.13 aim=1", weapon: true);
        figure.Transform.Position = new Vector3(2, 0, 1);
        animator.AimTarget = new Vector3(2 + x, y, 1 + z);
        Run(0.5f);

        Assert.True(figure.TryGetSocket("muzzle", out var muzzle, out var turn));
        var way = Vector3.Normalize(animator.AimTarget.Value - muzzle);
        Assert.True(Vector3.Dot(way, Vector3.Transform(Vector3.UnitZ, turn)) > 0.9995f, $"{way} is not where {muzzle} points");
    }

    [Fact]
    public void A_foot_on_the_ground_stays_where_it_is_while_the_body_goes_on()
    {
        const float speed = 3;
        var (_, figure) = Stand("footstep Step\nmove Run\nhips=0,-.06,0 walk=1,.9,.2");
        var slides = 0f;
        var last = Vector3.Zero;
        for (var time = 0f; time < 3; time += Frame)
        {
            figure.Transform.Position += new Vector3(0, 0, speed * Frame);
            Run(Frame);
            var foot = Vector3.Transform(figure.Pose!.Bones[(int)BodyBone.RightFoot].Position, figure.Place);
            if (foot.Y < 0.101f && last.Y < 0.101f && time > 0.5f)
                slides = MathF.Max(slides, Vector3.Distance(foot, last));
            last = foot;
        }
        Assert.InRange(slides, 1e-6f, 0.01f);
        Assert.InRange(events.Count, 6, 12);
    }

    [Fact]
    public void An_object_on_a_socket_goes_with_the_figure_and_a_bone_goes_with_its_object()
    {
        var (animator, figure) = Stand("float Up\nmove Stand\nweapon=.15,.2,.13\nmove Up when=Up\nweapon=.15,.6,.13", weapon: true);
        var flame = new SceneObject("muzzle", figure.Object);
        flame.Add<FigureSocket>();
        Run(Frame);
        var before = flame.Transform.Position;
        animator.SetFloat("Up", 1);
        Run(Frame);
        Assert.Equal(before.Y + 0.4f, flame.Transform.Position.Y, 2);

        var magazine = new SceneObject("magazine", figure.Object);
        magazine.Add<FigureBone>();
        magazine.Transform.Position = new Vector3(1, 2, 3);
        Run(Frame);
        var bone = figure.Model!.Skeleton.Find("magazine");
        Assert.Equal(new Vector3(1, 2, 3), figure.Pose!.Bones[bone].Position);
    }

    (Animator Animator, Figure Figure) Stand(string moves, bool weapon = false)
    {
        var assets = content.With("figures/Moves.txt", moves)
            .With("figures/Body.txt", "body hips=.735")
            .With("figures/Weapon.txt", "bone magazine root 0,0,.1\nsocket grip root 0,-.06,0\nsocket fore root 0,0,.3\nsocket stock root 0,0,-.3\nsocket muzzle root 0,0,.6")
            .Open();
        var placed = new SceneObject("Figure", scenes.Root);
        var animator = placed.Add(new Animator { Moves = assets.Load<MoveSet>("figures/Moves") });
        animator.EventRaised += events.Add;
        var figure = placed.Add(new Figure { Recipe = assets.Load<FigureRecipe>("figures/Body"), Held = weapon ? assets.Load<FigureRecipe>("figures/Weapon") : null });
        return (animator, figure);
    }

    void Run(float seconds)
    {
        for (var time = 0f; time < seconds - Frame / 2; time += Frame)
            scenes.LateUpdate(Frame);
    }
}

/*
 * Plays the game's own figure texts and checks what comes out. The first test loads the recipes
 * and move sets by address; the others call Stand for a tree with an animator and an armed figure,
 * set parameters, and let Run step the tree. They then read the events that the animator raised,
 * or the heights of bones in the pose. Time passes only in Run, so parameters set between two runs
 * take effect from the next step on.
 */
using Engine.Animation;
using Engine.Assets;
using Engine.Figures;
using Engine.Scenes;

namespace Engine.Tests.Figures;

/// <summary>What the game's texts say about figures, as the game will use it.</summary>
[Trait("Checks", "Content")]
public class FigureContentTests
{
    const float Frame = 1 / 60f;

    static readonly AssetStore Assets = new(AssetStore.FindContent());

    /// <summary>
    /// xUnit makes a new instance for each case, so the list begins empty and holds what the
    /// animator of this case raised.
    /// </summary>
    readonly List<string> events = [];

    [Fact]
    public void All_recipes_and_moves_are_read_and_have_the_sockets_that_the_game_asks_for()
    {
        // Failures become messages instead of ending the test, so one run names all the faulty
        // texts. A clean load gives null, which OfType drops, and Distinct folds a fault that
        // several addresses share.
        var faults = Assets.Addresses("figures").Select(address => Record.Exception(() => Read(address))?.Message).OfType<string>().Distinct();
        Faults.AssertNone(faults);

        static void Read(string address)
        {
            if (address.Contains("/Moves/"))
            {
                Assets.Load<MoveSet>(address);
                return;
            }
            var recipe = Assets.Load<FigureRecipe>(address);
            // Recipes outside these two folders need no socket: the list is empty, and loading
            // them is the whole check.
            string[] sockets = address.Contains("/Weapons/") ? ["grip", "fore", "stock", "muzzle", "magazine"]
                : address.Contains("/Heroes/") ? ["RightSocket", "LeftSocket", "OriginSocket", "AimTransform"] : [];
            var missing = string.Join(", ", sockets.Except(recipe.SocketNames));
            Assert.True(missing == "", $"content/{address}.txt: needs a socket {missing}");
        }
    }

    [Theory]
    [InlineData(0.5f)]
    [InlineData(2)]
    [InlineData(4)]
    public void A_reload_ejects_and_rechambers_within_its_time(float seconds)
    {
        var (animator, _, scenes) = Stand("Hero");
        // The parameter is a rate, the reciprocal of the time: 0.25 for a reload of 4 seconds, 2
        // for one of half a second.
        animator.SetFloat("Reloading", 1 / seconds);
        animator.SetLayerWeight(animator.FindLayer("Reload"), 1);
        animator.SetTrigger("LoadMagazine");
        Run(scenes, seconds);
        Assert.Equal(["OnEject", "OnRechamber"], events);
    }

    [Theory]
    [InlineData("Throw")]
    [InlineData("Shout")]
    [InlineData("Signal")]
    [InlineData("Charge")]
    public void A_cast_comes_to_its_moment_once(string trigger)
    {
        var (animator, _, scenes) = Stand("Hero");
        animator.SetTrigger(trigger);
        Run(scenes, 3);
        Assert.Equal(["OnCast"], events);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void The_dead_lie_on_the_ground(int random)
    {
        var (animator, figure, scenes) = Stand("Unit");
        animator.SetFloat("CrouchToStand", 1);
        animator.SetFloat("PatrolToNormal", 1);
        animator.SetInteger("Random", random);
        Run(scenes, 1);
        // The head must be up first, or the low heights below would not prove a fall.
        Assert.InRange(Height(figure, BodyBone.Head), 1.1f, 1.4f);

        animator.SetBool("IsDead", true);
        Run(scenes, 2);
        // The lower bound catches bones that sink into the ground, the upper one those that stay
        // in the air.
        foreach (var bone in (ReadOnlySpan<BodyBone>)[BodyBone.Hips, BodyBone.Chest, BodyBone.Head, BodyBone.RightFoot, BodyBone.LeftFoot])
            Assert.InRange(Height(figure, bone), 0.03f, 0.45f);
    }

    [Fact]
    public void A_jump_begins_low_stretches_and_ends_on_the_feet()
    {
        var (animator, figure, scenes) = Stand("Unit");
        animator.SetFloat("CrouchToStand", 1);
        animator.SetFloat("PatrolToNormal", 1);
        Run(scenes, 0.5f);
        var standing = Height(figure, BodyBone.Hips);
        animator.SetBool("IsPreparingJump", true);
        Run(scenes, 0.5f);
        Assert.InRange(Height(figure, BodyBone.Hips), 0.2f, standing - 0.25f);

        animator.SetBool("IsPreparingJump", false);
        animator.SetBool("IsJumping", true);
        Run(scenes, 0.5f);
        Assert.True(Height(figure, BodyBone.LeftFoot) > 0.3f);

        animator.SetBool("IsJumping", false);
        // Short enough to catch the hips while they are still bent from the landing; one second
        // later they must be back at their standing height.
        Run(scenes, 0.15f);
        Assert.True(Height(figure, BodyBone.Hips) < standing - 0.15f);
        Run(scenes, 1);
        Assert.Equal(standing, Height(figure, BodyBone.Hips), 2);
    }

    /// <summary>
    /// Needs a step of the scene beforehand, since there may be no pose until then.
    /// </summary>
    static float Height(Figure figure, BodyBone bone) => figure.Pose!.Bones[(int)bone].Position.Y;

    /// <summary>
    /// Steps as long as the summed time is below the wanted one, so the last step may overrun it by
    /// up to a frame.
    /// </summary>
    static void Run(SceneTree scenes, float seconds)
    {
        for (var time = 0f; time < seconds; time += Frame)
            scenes.LateUpdate(Frame);
    }

    (Animator Animator, Figure Figure, SceneTree Scenes) Stand(string moves)
    {
        var scenes = new SceneTree();
        var placed = new SceneObject("Figure", scenes.Root);
        var animator = placed.Add(new Animator { Moves = Assets.Load<MoveSet>($"figures/Moves/{moves}") });
        // Subscribed before the first step, so no event is missed.
        animator.EventRaised += events.Add;
        var figure = placed.Add(new Figure
        {
            Recipe = Assets.Load<FigureRecipe>("figures/Bodies/Person"),
            Held = Assets.Load<FigureRecipe>("figures/Weapons/Rifle"),
        });
        return (animator, figure, scenes);
    }
}

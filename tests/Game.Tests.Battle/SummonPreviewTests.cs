/*
 * Opens a summon's box through touch input and follows it from shut to gone. The constructor
 * enters the hub, sets up the preview and starts an opening, so each test begins with a box on the
 * stage. Pull and OnTouchDrop act as the hand, Progress tells how far the box is open, and
 * IsOpening and IsExiting tell the phase.
 */
using System.Numerics;
using Engine.Ecs;
using Game.Domain;
using Game.ECS.Components.Common;
using Game.ECS.Components.Summons;
using Game.ECS.Events;
using Game.ECS.Systems.Input;
using Game.ECS.Systems.Summons;

namespace Game.Tests.Battle;

/// <summary>The box of a summon on its stage, pulled open by hand.</summary>
public sealed class SummonPreviewTests : QuietStreet
{
    const string Call = CoreConstants.Summons.SUMMON_SINGLE;

    /// <summary>
    /// The input system joins the group ahead of the previews. The preview is initialized before
    /// the opening starts, and 1.1 s pass before the first test step touches the box.
    /// </summary>
    public SummonPreviewTests()
    {
        Game.EnterHub();
        var group = Game.World.CreateGroup();
        group.AddSystem(Game.Get<SummonOpenFromInputSystem>());
        group.AddSystem(Previews);
        Game.World.AddGroup(int.MaxValue, group);
        Game.RunFrames(1);
        Previews.InitializePreview();
        Previews.StartOpening(Call);
        Game.Run(1.1f);
    }

    SummonPreviewSystem Previews => Game.Get<SummonPreviewSystem>();

    Entity Box => All<SummonPreviewComponent>().Single();

    float Progress => Get<SummonPreviewComponent>(Box).openingProgress;

    [Fact]
    public void Left_alone_it_stays_shut_and_a_short_pull_is_taken_back()
    {
        Game.Run(1);
        Assert.Equal(0, Progress);

        // A total of 80 units, against 480 for the long pull in the next test.
        Pull(20, frames: 4);
        Assert.InRange(Progress, 0.05f, 0.3f);
        Game.Run(1);
        // Rounded to three places, so a remainder below 0.0005 counts as shut. The opening itself
        // still goes on.
        Assert.Equal((0, true), (Math.Round(Progress, 3), Previews.IsOpening(Call)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void After_a_tap_or_a_long_pull_it_opens_by_itself_and_leaves(bool isTapped)
    {
        if (isTapped)
            Game.Get<TouchInputSystem>().OnTouchDrop();
        else
            Pull(40, frames: 12);
        Game.RunUntil(() => Progress == 1, seconds: 3);
        // The animator may lag behind the progress, hence the wide tolerance.
        Assert.Equal(1, Get<AnimatorComponent>(Box).animator.Get("OpenProgress"), 0.2f);

        Game.RunUntil(() => !Previews.IsOpening(Call), seconds: 2);
        Assert.True(Previews.IsExiting(Call));
        Game.RunUntil(() => !Previews.IsExiting(Call), seconds: 3.1f);
        Assert.Empty(All<SummonPreviewComponent>());
    }

    [Fact]
    public void It_swells_for_a_moment_with_every_hero_who_appears()
    {
        var box = Get<GameObjectComponent>(Box).gameObject.Transform;
        // The event is queued for the next frame, so the swelling can be seen only after frames
        // have run. Half a second at most after it, the scale is back at exactly 1.
        Game.World.Events<SummonAppearEvent>().NextFrame(new SummonAppearEvent("Hero_Marta"));
        Game.RunUntil(() => box.LocalScale.X > 1.05f, seconds: 0.2f);
        Game.Run(0.3f);
        Assert.Equal(1, box.LocalScale.X);
    }

    [Fact]
    public void The_stage_is_cleared_when_it_is_left()
    {
        // Cleaning up skips the exit phase that a finished opening goes through.
        Previews.CleanupPreview();
        Game.RunFrames(2);
        Assert.False(Previews.IsExiting(Call));
        Assert.Empty(All<SummonPreviewComponent>());
    }

    // The hand moves so many units a frame to the right.
    void Pull(float way, int frames)
    {
        // A frame follows every move, so each is handled by itself instead of merging with the
        // next.
        for (var frame = 0; frame < frames; frame++)
        {
            Game.Get<TouchInputSystem>().OnTouchMove(new Vector2(way, 0));
            Game.RunFrames(1);
        }
    }
}

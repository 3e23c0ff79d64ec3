/*
 * Checks the stages on which heroes are shown outside the fight: dressing, turning by hand,
 * changing places and clearing up. InitializePreview puts a hero, named by Guid, on the stage of a
 * PreviewRootType, and CleanupPreview takes that hero away again. The result is read from the
 * entities with a HeroPreviewComponent and from the stage's camera. Changes show only after some
 * frames, so most checks run the game first.
 */
using System.Numerics;
using Engine.Animation;
using Engine.Cameras;
using Engine.Figures;
using Game.ECS.Components.Common;
using Game.ECS.Components.Heroes;
using Game.ECS.Systems.Heroes;
using Game.ECS.Systems.Input;
using Game.UI;
using Velmora;
using static Game.ECS.Systems.Heroes.HeroPreviewSystem;

namespace Game.Tests.Battle;

public sealed class HeroPreviewTests : QuietStreet
{
    HeroPreviewSystem Previews => Game.Get<HeroPreviewSystem>();

    string John => Game.Heroes.GetByKey("HeroAssaultJohn")!.Guid;

    [Fact]
    public void In_the_hub_a_hero_stands_dressed_on_a_stage_and_can_be_turned_from_close_by()
    {
        Game.EnterHub();
        Previews.InitializePreview(John, PreviewRootType.HeroStatsView);
        Previews.ToggleInputRotation(John, true);
        Game.RunFrames(2);
        var hero = Assert.Single(All<HeroPreviewComponent>());
        var (body, brain) = (Get<TransformComponent>(hero).transform, Get<HeroPreviewComponent>(hero).previewRoot.camera.Object.Get<CameraBrain>()!);
        Assert.True(Has<SkinComponent<BodyKey>>(hero));

        // The face follows the hand to the right until the hero's back is seen. Afterwards the hero turns on.
        Drag(frames: 13);
        // The hero starts with Forward.Z at -1. Thirteen moves of 5, 65 in all, make about a
        // quarter turn, and 27 moves, 135 in all, make the half turn checked below.
        Assert.Equal(1, Math.Round(body.Forward.X, 1));
        Drag(frames: 14);
        Assert.Equal(("Close View", 1), (brain.Shown!.Object.Name, Math.Round(body.Forward.Z, 2)));
        Game.Run(1);
        // A negative X lies beyond the back view. The hero has gone on in the same direction and
        // not swung back the way it came.
        Assert.InRange(body.Forward.X, -1, -0.5f);

        Previews.ToggleInputRotation(John, false);
        Game.RunFrames(2);
        Assert.Equal(("Wide View", -1), (brain.Shown!.Object.Name, Math.Round(body.Forward.Z, 2)));
    }

    /// <summary>
    /// Both heroes use the same stage, and the second takes the place of the first. Cleaning up the
    /// first must then leave the stage and its camera on, because they now serve the second. They
    /// go off when that one leaves too.
    /// </summary>
    [Fact]
    public void A_hero_keeps_their_stage_when_another_one_leaves_it()
    {
        Game.EnterHub();
        var marta = Game.Heroes.GetByKey("Hero_Marta")!.Guid;
        Previews.InitializePreview(John, PreviewRootType.HeroStatsView);
        Previews.InitializePreview(marta, PreviewRootType.HeroStatsView);
        Previews.CleanupPreview(John);
        Game.RunFrames(2);
        var (hero, stage) = (Assert.Single(All<HeroPreviewComponent>()), Previews.GetPreviewRoot(PreviewRootType.HeroStatsView)!);
        Assert.Equal((true, true, true), (Has<SkinComponent<BodyKey>>(hero), stage.IsLive, stage.camera.Enabled));

        Previews.CleanupPreview(marta);
        Assert.Equal((false, false), (stage.IsLive, stage.camera.Enabled));
    }

    [Fact]
    public void A_hero_who_is_left_on_a_stage_goes_with_the_scene()
    {
        // The preview starts in the battle scene and is not cleaned up, so the change of scene has
        // to end it.
        Previews.InitializePreview(John, PreviewRootType.HeroFirstPreview);
        Assert.True(Previews.IsPreviewing);
        Game.EnterHub();
        Assert.False(Previews.IsPreviewing);
        Assert.Empty(All<HeroPreviewComponent>());
    }

    [Fact]
    public void Every_hero_celebrates_below_the_name_of_the_mission_with_their_hat_on()
    {
        App.Current.FlowContext.RootNavigator.PushGameOverAndWait([], completed: true);
        Game.Run(1);
        var name = Game.Shown().Single(static element => element.Name == "subtitle");
        // Y grows upwards here, so half the height taken off the middle gives the lower edge of
        // the name. A point of the head with a larger Y reaches into it.
        var edge = Game.MiddleOf(name).Y - name.Frame.Height / 2;
        var tooTall = new HashSet<string>();
        foreach (var hero in Game.Heroes.Values)
        {
            Previews.InitializePreview(hero.Guid, PreviewRootType.MissionCompletedView);
            Game.RunFrames(2);
            var preview = Assert.Single(All<HeroPreviewComponent>());
            var (body, camera) = (Get<SkinComponent<BodyKey>>(preview).skinObject.Get<Figure>()!, Get<HeroPreviewComponent>(preview).previewRoot.camera);
            AwaitMeshes(body);
            // Forty steps of 0.05 s sample two seconds of the celebration, since a jump or a
            // raised head may touch the name only briefly.
            for (var i = 0; i < 40; i++)
            {
                Game.Run(0.05f);
                if (PartsOfHead(body).Any(point => camera.WorldToScreen(point, Game.Host.Screen.Size).Y > edge))
                    tooTall.Add(hero.Key);
            }
            // The stage must be empty before the next hero comes, or Assert.Single would no longer
            // pick the right one.
            Previews.CleanupPreview(hero.Guid);
            Game.RunFrames(1);
        }
        // The keys are collected first, so a failure lists all the heroes who are too tall and not
        // just the first.
        Assert.Empty(tooTall);
    }

    // They are made on other threads, which know nothing of the game's time.
    static void AwaitMeshes(Figure body) => body.Model!.Prepare().Wait();

    // At rest the arms hang, so whatever is above the neck then belongs to the head.
    static IEnumerable<Vector3> PartsOfHead(Figure body)
    {
        Assert.True(body.TryGetMeshes(out _, out var mesh));
        var neck = new SkeletonPose(body.Model!.Skeleton).Bones[(int)BodyBone.Head].Position.Y;
        // Each vertex is paired with its bones by index and moved by the matrix of the first of
        // them, then by the figure's place into the world.
        return from corner in mesh.Vertices.Zip(mesh.Bones)
               where corner.First.Position.Y > neck
               select Vector3.Transform(Vector3.Transform(corner.First.Position, body.Pose!.Matrices[corner.Second.First]), body.Place);
    }

    void Drag(int frames)
    {
        for (var frame = 0; frame < frames; frame++)
        {
            // Sends one move per frame, as a hand would, so the turn is spread over the frames.
            Game.Get<TouchInputSystem>().OnTouchMove(new Vector2(5, 0));
            Game.RunFrames(1);
        }
    }
}

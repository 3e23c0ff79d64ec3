/*
 * Loads a street with a timeline of two seconds and moves its time by hand through OnUpdate.
 * Whether Flash is active, and the value of Brace in the animator, tell which clips have begun or
 * ended. Nothing else updates the scene, so a trigger stays set until a test clears it.
 */
using Engine.Animation;
using Engine.Scenes;
using Engine.Tests.Assets;

namespace Engine.Tests.Figures;

public sealed class TimelineTests : IDisposable
{
    readonly TemporaryContent content = new();
    readonly SceneTree scenes = new();
    readonly Timeline timeline;
    readonly SceneObject flash;
    readonly Animator gunner;

    public TimelineTests()
    {
        // The Muzzle track names its target, but the Gunner track has none and needs Bind. A clip
        // without "from" begins at 0, and one without "to" lasts until the end.
        var assets = content
            .With("figures/Moves.txt", "trigger Brace\nmove Brace on=Brace\n0 Braced")
            .With("scenes/Street.xml", """
                <Scene>
                  <Animator moves="figures/Moves"/>
                  <Object name="Flash" active="false"/>
                  <Timeline length="2">
                    <TimelineTrack name="Gunner"><TimelineClip from="0.5" trigger="Brace"/></TimelineTrack>
                    <TimelineTrack name="Muzzle" target="Flash"><TimelineClip to="0.2"/><TimelineClip from="1"/></TimelineTrack>
                  </Timeline>
                </Scene>
                """)
            .Open();
        var street = scenes.Load(assets, "scenes/Street");
        timeline = street.Get<Timeline>()!;
        flash = street.Find("Flash")!;
        gunner = street.Get<Animator>()!;
    }

    public void Dispose() => content.Dispose();

    [Fact]
    public void Things_show_and_move_at_their_time_and_are_gone_at_the_end()
    {
        Assert.True(timeline.Bind("Gunner", gunner.Object));
        // The second round shows that Play begins again at 0 and that the trigger fires anew.
        for (var round = 0; round < 2; round++)
        {
            timeline.Play();
            Assert.Equal((true, 0f), (flash.Active, gunner.Get("Brace")));
            timeline.OnUpdate(0.4f);
            Assert.Equal((false, 0f), (flash.Active, gunner.Get("Brace")));
            timeline.OnUpdate(0.2f);
            Assert.Equal((false, 1f), (flash.Active, gunner.Get("Brace")));
            // Cleared by hand, so that the 0 at 1.1 seconds proves that a clip pulls its trigger
            // once.
            gunner.SetFloat("Brace", 0);
            timeline.OnUpdate(0.5f);
            Assert.Equal((true, 0f), (flash.Active, gunner.Get("Brace")));
            timeline.OnUpdate(1);
            Assert.Equal((false, false), (flash.Active, timeline.IsPlaying));
        }
    }

    [Fact]
    public void Hiding_the_timeline_ends_it()
    {
        // Play shows Flash at once, so finding it hidden afterwards is the work of disabling.
        timeline.Play();
        timeline.Enabled = false;
        Assert.Equal((false, false), (flash.Active, timeline.IsPlaying));
    }
}

/*
 * Tests the life of objects in a scene tree: waking, updating, switching off, destroying, moving
 * to another parent, finding by path and loading scenes. Diary components write down the calls
 * they get, and their Act lets a test interfere in the middle of one. An object wakes when it
 * comes under tree.Root, so whether it is built inside or outside the tree decides when its first
 * lines appear.
 */
using System.Numerics;
using Engine.Scenes;
using Engine.Tests.Assets;

namespace Engine.Tests.Scenes;

public sealed class SceneTreeTests
{
    readonly SceneTree tree = new();

    /// <summary>
    /// The diary's list is static, while the tree is new for each test.
    /// </summary>
    public SceneTreeTests() => Diary.Lines.Clear();

    [Fact]
    public void A_component_lives_from_waking_to_its_end()
    {
        var post = new SceneObject("Post");
        post.Add<Diary>();
        Assert.Empty(Diary.Lines);

        // Entering the tree wakes and enables at once; "start" waits for the first update.
        post.SetParent(tree.Root);
        tree.Update(0.1f);
        post.Active = false;
        // An inactive object is passed over, so this adds no line.
        tree.Update(0.1f);
        // Switching on again enables without waking a second time.
        post.Active = true;
        post.Destroy();

        Assert.Equal(["Post awake", "Post enable", "Post start", "Post update", "Post disable", "Post enable", "Post disable", "Post destroy"], Diary.Lines);
        Assert.True(post.IsDestroyed);
        Assert.Null(post.Tree);
    }

    // A component that leaves, or takes its object away, must not hide those behind it from the walk.
    [Theory]
    [InlineData("awake")]
    [InlineData("enable")]
    public void Those_behind_an_object_that_leaves_while_it_wakes_wake_too(string moment)
    {
        // Built outside the tree, so that the three children wake in one walk when yard is
        // attached.
        var yard = new SceneObject("Yard");
        foreach (var name in new[] { "First", "Second", "Third" })
            new SceneObject(name, yard).Add<Diary>();
        var first = yard.Find("First")!;
        first.Get<Diary>()!.Act = what =>
        {
            if (what == moment)
                first.Destroy();
        };

        yard.SetParent(tree.Root);

        Assert.Contains("Second enable", Diary.Lines);
        Assert.Contains("Third enable", Diary.Lines);
        // First must be gone from the list of updated components, and the two behind it must be in
        // it, whichever moment First left at.
        Assert.Equal(2, tree.Track<IFrameUpdate>().Count);
    }

    [Fact]
    public void A_component_that_switches_itself_off_and_on_while_it_wakes_is_listed_once()
    {
        var diary = new Diary();
        diary.Act = what =>
        {
            // The tuple assigns from left to right: off, then on. Waking has not finished at that
            // point, so a careless switch would enable and list the component twice.
            if (what == "awake")
                (diary.Enabled, diary.Enabled) = (false, true);
        };

        new SceneObject("Post", tree.Root).Add(diary);

        Assert.Equal(["Post awake", "Post enable"], Diary.Lines);
        Assert.Single(tree.Track<IFrameUpdate>());
    }

    [Fact]
    public void A_component_may_ask_for_others_of_its_kind_as_it_leaves()
    {
        var post = new SceneObject("Post", tree.Root);
        // Adding the diary to an object in the tree wakes it at once, so the action is set too
        // late for "awake" and "enable".
        post.Add<Diary>().Act = what =>
        {
            // This is the first time the tree is asked for Diary, so the list is made while the
            // component is leaving and must already be without it.
            if (what == "disable")
                Assert.Empty(tree.Track<Diary>());
        };

        post.Active = false;

        Assert.Empty(tree.Track<IFrameUpdate>());
    }

    [Fact]
    public void An_object_destroyed_twice_over_ends_once()
    {
        var post = new SceneObject("Post", tree.Root);
        // Each note destroys the object again: "disable" starts the destruction, and "destroy"
        // asks for it once more from within. One "Post destroy" shows that the inner call does
        // nothing.
        post.Add<Diary>().Act = _ => post.Destroy();

        post.Active = false;

        Assert.Equal(["Post awake", "Post disable", "Post destroy"], Diary.Lines.Where(line => line != "Post enable"));
    }

    [Fact]
    public void An_object_keeps_its_place_when_its_parent_changes()
    {
        var turned = new SceneObject("Turned", tree.Root);
        // A parent that is both moved and turned by one radian would shift the post if its local
        // values were kept.
        turned.Transform.Place(new Vector3(3, 0, 0), Quaternion.CreateFromYawPitchRoll(1, 0, 0));
        var post = new SceneObject("Post", tree.Root);
        post.Transform.Position = new Vector3(1, 2, 3);

        post.SetParent(turned);

        Assert.True(Vector3.Distance(new Vector3(1, 2, 3), post.Transform.Position) < 1e-5f);
        // An unturned object looks along positive Z, and it still must under the turned parent.
        Assert.True(Vector3.Distance(Vector3.UnitZ, post.Transform.Forward) < 1e-5f);
    }

    [Fact]
    public void Active_objects_are_found_before_inactive_ones()
    {
        var (far, near) = (new SceneObject("Far", tree.Root), new SceneObject("Near", tree.Root));
        // Far comes before Near, so a search by order alone would return this inactive crate.
        var idle = new SceneObject("Crate", far) { Active = false };
        var crate = new SceneObject("Crate", near);

        Assert.Same(crate, tree.Find("Crate"));
        // The longer path fits only the inactive crate, which is then returned.
        Assert.Same(idle, tree.Find("Far/Crate"));
        Assert.Null(tree.Find("Far/Lid"));
    }

    [Fact]
    public void A_scene_replaces_those_before_it_unless_it_is_added()
    {
        using var content = new TemporaryContent();
        var assets = content.With("scenes/Hub.xml", "<Scene/>").With("scenes/Yard.xml", "<Scene/>").With("scenes/Preview.xml", "<Scene/>").Open();
        var ticker = new SceneObject("Ticker", tree.Root);

        var hub = tree.Load(assets, "scenes/Hub");
        tree.Load(assets, "scenes/Preview", add: true);
        Assert.Same(hub, tree.ActiveScene);

        // Replaces Hub and also the Preview added to it. Ticker stays, since it is a plain object
        // under the root and not a loaded scene.
        tree.Load(assets, "scenes/Yard");
        var preview = tree.Load(assets, "scenes/Preview", add: true);
        Assert.Equal(["Ticker", "Yard", "Preview"], tree.Root.Children.Select(child => child.Name));
        Assert.True(hub.IsDestroyed);
        Assert.False(ticker.IsDestroyed);

        // Ending an added scene leaves the active one as it was.
        preview.Destroy();
        Assert.Equal("Yard", tree.ActiveScene!.Name);
    }

    [Fact]
    public void A_scene_that_does_not_exist_leaves_the_present_one_alone()
    {
        using var content = new TemporaryContent();
        var assets = content.With("scenes/Hub.xml", "<Scene/>").With("scenes/Broken.xml", "<Scene><Nonsense/></Scene>").Open();
        var hub = tree.Load(assets, "scenes/Hub");

        // One scene is missing and the other has an unknown element. Both must fail before Hub is
        // taken away.
        Assert.Equal("Failed to load scene 'scenes/Hob'", Assert.Throws<InvalidOperationException>(() => tree.Load(assets, "scenes/Hob")).Message);
        Assert.ThrowsAny<Exception>(() => tree.Load(assets, "scenes/Broken"));

        Assert.Same(hub, tree.ActiveScene);
    }
}

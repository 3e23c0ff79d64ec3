/*
 * Checks how XML documents become prefabs and scene objects. A test writes a document into
 * temporary content, opens that as assets, loads a Prefab and instantiates it, then looks at the
 * objects and at the properties of their Gauge and Diary components. The constructor defines the
 * layers and the Crate prefab that many documents refer to. Make and Load store their text as
 * scenes/Yard.xml, which is why the root object is called "Yard" and why fault messages begin with
 * that path.
 */
using System.Numerics;
using Engine.Assets;
using Engine.Scenes;
using Engine.Tests.Assets;

namespace Engine.Tests.Scenes;

public sealed class DocumentTests : IDisposable
{
    readonly TemporaryContent content = new();

    /// <summary>
    /// Runs before each test, so defining a layer name again must be accepted. Documents refer to
    /// these layers by name and need them defined before they load.
    /// </summary>
    public DocumentTests()
    {
        Layer.Define("Surface");
        Layer.Define("EnemyHitBox");
        content.With("notes/Yard.txt", "quiet");
        // The gauge names Lid before the document declares it, so references can be resolved only
        // once the objects exist. Tests below count on radius 0.5, count 3, size 2 and the one
        // child.
        content.With("prefabs/Crate.prefab.xml", """
            <Prefab layer="Surface" size="2">
              <Gauge radius="0.5" count="3" muzzle="Lid"/>
              <Object name="Lid" at="0 1 0"/>
            </Prefab>
            """);
    }

    public void Dispose() => content.Dispose();

    [Fact]
    public void Objects_stand_where_the_document_says()
    {
        var yard = Make("""
            <Scene>
              <Object name="Post" at="1 2 3" turn="0 90 0" size="1 2 1" layer="Surface" active="false">
                <Object name="Lamp" at="0 1 2"/>
              </Object>
            </Scene>
            """);

        var post = yard.Find("Post")!;
        Assert.Equal("Yard", yard.Name);
        Assert.Equal("Surface", post.Layer.Name);
        Assert.False(post.Active);
        // Two units ahead of a post that looks right, one unit up in its doubled height.
        Assert.True(Vector3.Distance(new Vector3(3, 4, 3), post.Find("Lamp")!.Transform.Position) < 1e-5f);
    }

    [Fact]
    public void Attributes_set_the_properties_of_a_component()
    {
        // Numbers of a vector are parted by spaces, entries of an array by commas and layers of a
        // mask by a bar. Assets are named without their last extension: notes/Yard stands for
        // notes/Yard.txt. The pause of 0:01:30 is 90 seconds.
        var gauge = Make("""
            <Scene>
              <Gauge radius="0.4" count="-7" loud="true" label="North gate" shape="Sphere" span="1 2" offset="1 -2 .5" pause="0:01:30"
                     mask="Surface | EnemyHitBox" spare="prefabs/Crate.prefab" notes="notes/Yard" steps="1, 2.5" enabled="false"/>
            </Scene>
            """).Get<Gauge>()!;

        Assert.Equal((0.4f, -7, true, "North gate", GaugeShape.Sphere), (gauge.Radius, gauge.Count, gauge.Loud, gauge.Label, gauge.Shape));
        Assert.Equal((new Vector2(1, 2), new Vector3(1, -2, 0.5f), TimeSpan.FromSeconds(90)), (gauge.Span, gauge.Offset, gauge.Pause));
        Assert.Equal(Layer.Define("Surface").Mask | Layer.Define("EnemyHitBox"), gauge.Mask);
        Assert.Equal(("Crate.prefab", "quiet"), (gauge.Spare!.Address["prefabs/".Length..], gauge.Notes!.Text));
        Assert.Equal([1, 2.5f], gauge.Steps);
        Assert.False(gauge.Enabled);
    }

    [Fact]
    public void Children_of_a_component_fill_its_parts_and_lists()
    {
        // Dial is matched by the name of a property, while GaugeLine and GaugeDot are matched by
        // their type and go into the Marks list.
        var prefab = Load("""
            <Prefab>
              <Gauge>
                <Dial from="1" to="5"/>
                <GaugeLine at="2"/>
                <GaugeDot at="3" on="Tip"/>
              </Gauge>
              <Object name="Tip"/>
            </Prefab>
            """);
        // Two instances of one prefab show which parts are copied and which are shared.
        var (one, other) = (prefab.Instantiate(), prefab.Instantiate());

        var gauge = one.Get<Gauge>()!;
        Assert.Equal(new GaugeDial { From = 1, To = 5 }, gauge.Dial);
        // Marks starts with a GaugeLine of its own, which the document's entries replace;
        // otherwise there would be three. Records compare by value, so the dot is equal only if On
        // is the Tip of this very instance.
        Assert.Equal([new GaugeLine { At = 2 }, new GaugeDot { At = 3, On = one.Find("Tip")!.Transform }], gauge.Marks);
        // The dot points to an object of its instance, so each instance needs its own dot.
        Assert.NotSame(gauge.Marks[1], other.Get<Gauge>()!.Marks[1]);
        Assert.Same(gauge.Marks[0], other.Get<Gauge>()!.Marks[0]); // nothing in it belongs to one object
    }

    [Fact]
    public void References_find_the_nearest_object_of_the_path()
    {
        // Several objects are called Post, and Yard is the name of both the root and one of its
        // children, so each path has more than one candidate. In the route, a dot means the
        // gauge's own object, Tower lies above it and Barrel below.
        var yard = Make("""
            <Scene>
              <Object name="Post"><Gauge/></Object>
              <Object name="Tower">
                <Object name="Gun">
                  <Gauge muzzle="Barrel/Tip" target="Post" partner="Yard/Post" route="., Tower, Barrel"/>
                  <Object name="Barrel"><Object name="Tip"/></Object>
                </Object>
                <Object name="Post"/>
              </Object>
              <Object name="Yard"><Object name="Post"><Gauge/></Object></Object>
            </Scene>
            """);

        var gun = yard.Find("Tower/Gun")!;
        var gauge = gun.Get<Gauge>()!;
        Assert.Same(gun.Find("Barrel/Tip")!.Transform, gauge.Muzzle);
        // The search climbs from Gun and meets the Post inside Tower before the one under the
        // root.
        Assert.Same(yard.Find("Tower/Post"), gauge.Target);
        // The child named Yard wins over the root of the same name, whose own Post also has a
        // Gauge.
        Assert.Same(yard.Find("Yard/Post")!.Get<Gauge>(), gauge.Partner);
        Assert.Equal([gun.Transform, gun.Parent!.Transform, gun.Find("Barrel")!.Transform], gauge.Route);
    }

    [Fact]
    public void A_document_adds_to_the_prefabs_it_uses_and_leaves_them_as_they_are()
    {
        // The first Gauge element changes the gauge that came with the crate, and the second,
        // finding none left, adds another. Moss joins the crate's Lid.
        var assets = content.With("scenes/Yard.xml", """
            <Scene>
              <Object name="Old crate" prefab="prefabs/Crate.prefab" at="5 0 0">
                <Gauge count="9"/>
                <Gauge label="second"/>
                <Object name="Moss"/>
              </Object>
              <Object prefab="prefabs/Crate.prefab"/>
            </Scene>
            """).Open();
        var yard = assets.Load<Prefab>("scenes/Yard").Instantiate();

        var old = yard.Find("Old crate")!;
        var (first, second) = ((Gauge)old.Components[0], (Gauge)old.Components[1]);
        // Count comes from the document and radius from the prefab. The muzzle is the Lid of this
        // instance, not of the other crate.
        Assert.Equal((0.5f, 9, old.Find("Lid")!.Transform), (first.Radius, first.Count, first.Muzzle));
        Assert.Equal("second", second.Label);
        // Only the position is written in the scene; size 2 and the layer are taken over from the
        // prefab.
        Assert.Equal((new Vector3(5, 0, 0), new Vector3(2), "Surface"), (old.Transform.Position, old.Transform.Scale, old.Layer.Name));
        Assert.NotNull(old.Find("Moss"));

        // Without a name of its own the object is called after the prefab's file. It shows none of
        // the changes made to the old crate: count 3, one gauge, one child.
        var plain = yard.Find("Crate")!;
        Assert.Equal((3, 1, 1), (plain.Get<Gauge>()!.Count, plain.Components.Count, plain.Children.Count));
    }

    [Fact]
    public void A_document_changes_the_objects_of_a_prefab_by_their_names()
    {
        // A prefab can build on another. Its Lid element has the name of an object that is already
        // there, so it moves that one and gives it a gauge.
        var assets = content.With("prefabs/Chest.prefab.xml", """
            <Prefab prefab="prefabs/Crate.prefab">
              <Object name="Lid" at="0 3 0"><Gauge count="5"/></Object>
            </Prefab>
            """).Open();
        var chest = assets.Load<Prefab>("prefabs/Chest.prefab").Instantiate();

        // A single child proves that no second Lid was made beside the first.
        var lid = Assert.Single(chest.Children);
        Assert.Equal((new Vector3(0, 3, 0), 5), (lid.Transform.LocalPosition, lid.Get<Gauge>()!.Count));
        Assert.Same(lid.Transform, chest.Get<Gauge>()!.Muzzle);
        // The base prefab, loaded from the same assets, must not have received the gauge.
        Assert.Null(assets.Load<Prefab>("prefabs/Crate.prefab").Instantiate().Find("Lid")!.Get<Gauge>());
    }

    [Fact]
    public void Everything_is_there_when_the_first_component_wakes()
    {
        // The list is static and may hold lines of earlier tests.
        Diary.Lines.Clear();
        var tree = new SceneTree();
        var made = Load("<Prefab><Diary/><Gauge muzzle='Tip'/><Object name='Tip'><Diary/></Object></Prefab>");

        made.Instantiate(new Vector3(1, 2, 3), Quaternion.Identity, tree.Root);

        // The walk goes from the root to its child, and each component is enabled right after it
        // wakes. There is no "start", since the tree is never updated here.
        Assert.Equal(["Yard awake", "Yard enable", "Tip awake", "Tip enable"], Diary.Lines);
        // The given position went to the root, and Tip stands at its origin.
        Assert.Equal(new Vector3(1, 2, 3), tree.Find("Yard/Tip")!.Transform.Position);
    }

    /// <summary>
    /// Each message is the beginning of what is expected, so a case may stop before a part it does
    /// not check. A near miss gets a suggestion; readOnly gets none, because a property without a
    /// setter counts as absent. The document that uses scenes/Yard as a prefab is that file itself.
    /// </summary>
    [Theory]
    [InlineData("<Gaug/>", "'Gaug' is no component (did you mean 'Gauge'?)")]
    [InlineData("<Gauge radios='1'/>", "Gauge has no 'radios' (did you mean 'radius'?)")]
    [InlineData("<Gauge readOnly='1'/>", "Gauge has no 'readOnly'")]
    [InlineData("<Gauge radius='1,5'/>", "radius=\"1,5\" should be a number")]
    [InlineData("<Gauge count='1.5'/>", "count=\"1.5\" should be a whole number")]
    [InlineData("<Gauge loud='yes'/>", "loud=\"yes\" should be true or false")]
    [InlineData("<Gauge offset='1 2'/>", "offset=\"1 2\" should be three numbers")]
    [InlineData("<Gauge shape='Cone'/>", "shape=\"Cone\" should be one of Box, Sphere")]
    [InlineData("<Gauge mask='Surfaces'/>", "mask=\"Surfaces\" should be a layer (Default, ")]
    [InlineData("<Gauge pause='soon'/>", "pause=\"soon\" should be a TimeSpan: ")]
    [InlineData("<Gauge muzzle='Tip'/>", "there is no object 'Tip' for 'muzzle' near 'Yard'")]
    [InlineData("<Gauge partner='Post'/><Object name='Post'/>", "'Post' has no Gauge for 'partner'")]
    [InlineData("<Gauge spare='prefabs/Crat.prefab'/>", "'prefabs/Crat.prefab' is no asset (did you mean 'prefabs/Crate.prefab'?)")]
    [InlineData("<Gauge><GaugeDott/></Gauge>", "Gauge takes no <GaugeDott> (did you mean 'GaugeDot'?)")]
    [InlineData("<Gauge><Gauge/></Gauge>", "Gauge takes no <Gauge>")]
    [InlineData("<Gauge><Radius/></Gauge>", "Gauge takes no <Radius>")]
    [InlineData("<Object nam='Post'/>", "an object has no 'nam' (did you mean 'name'?)")]
    [InlineData("<Object at='here'/>", "at=\"here\" should be three numbers")]
    [InlineData("<Object prefab='scenes/Yard'/>", "'scenes/Yard' contains itself")]
    [InlineData("<Object>", "The 'Object' start tag")]
    public void A_fault_names_file_and_line_and_what_was_expected(string element, string message)
    {
        var fault = Assert.Throws<ContentException>(() => Load($"<Scene>\n{element}</Scene>"));

        Assert.StartsWith($"content/scenes/Yard.xml(2): {message}", fault.Message);
    }

    /// <summary>
    /// The object gets no parent and so belongs to no tree: its components can be read, but they do
    /// not wake.
    /// </summary>
    SceneObject Make(string document) => Load(document).Instantiate();

    Prefab Load(string document) => content.With("scenes/Yard.xml", document).Open().Load<Prefab>("scenes/Yard");
}

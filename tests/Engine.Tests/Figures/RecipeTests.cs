/*
 * Writes short recipes into temporary content and checks their faults, sockets, extents, colours
 * and stored meshes. Load puts a text at one fixed address and reads it back; Make goes on to
 * build a model, waits for its meshes and returns the near one. Tests that need the far or the
 * finest mesh prepare the model themselves. FigureMeshes.Folder is static and thus shared beyond a
 * test, which is why Dispose resets it.
 */
using Engine.Assets;
using Engine.Drawing;
using Engine.Figures;
using Engine.Scenes;
using Engine.Tests.Assets;

namespace Engine.Tests.Figures;

public sealed class RecipeTests : IDisposable
{
    readonly TemporaryContent content = new();

    public void Dispose()
    {
        // The setting outlives this instance; left alone, it would point later tests to a folder
        // that is deleted by then.
        FigureMeshes.Folder = null;
        content.Dispose();
    }

    [Theory]
    [InlineData("box 0,0,0 1,1,1 blue", "there is no colour 'blue'")]
    [InlineData("box 0,0,0 1,1,1 rad", "there is no colour 'rad' (did you mean 'red'?)")]
    [InlineData("bxo 0,0,0 1,1,1 red", "'0,0,0' is no shape")]
    [InlineData("box 0,0,0 1,x,1 red", "'1,x,1' should be a size")]
    [InlineData("box 0,0,0 1,1,1", "the line ends where a colour should stand")]
    [InlineData("box 0,0,0 1,1,1 red belve=.1", "there is no 'belve' here (did you mean 'bevel'?)")]
    [InlineData("hed box 0,0,0 1,1,1 red", "there is no bone 'hed' (did you mean 'head'?)")]
    [InlineData("use Parts/Hat 0,0,0", "'figures/Parts/Hat' is no asset")]
    [InlineData("use Broken 0,0,0", "'figures/Broken' contains itself")]
    [InlineData("socket hand haed 0,0,0", "there is no bone 'haed' (did you mean 'head'?)")]
    [InlineData("scatter 9 Parts/Hat 0,0/5,5 1,2", "'figures/Parts/Hat' is no asset")]
    [InlineData("ground 0,0 red", "a ground needs two corners")]
    [InlineData("ground 0,0/5,5 rad", "there is no colour 'rad' (did you mean 'red'?)")]
    [InlineData("ground 0,0/5,5 red\nground 5,0/9,5 red", "Broken.txt(5): there is a ground already")]
    [InlineData("colours wall=white", "'wall=white' is no colour")]
    public void A_fault_names_its_line(string line, string expected)
    {
        // The given line becomes the fourth, after two lines and an empty one, so the second of
        // two grounds is reported at 5. The file's own name makes "use Broken" a recipe that
        // contains itself, and Parts/Hat is never written.
        content.With("figures/Broken.txt", $"colours red=#C4453A\nbody hips=.7\n\n{line}");
        var fault = Assert.Throws<ContentException>(() => content.Open().Load<FigureRecipe>("figures/Broken"));
        Assert.StartsWith("content/figures/Broken.txt(", fault.Message);
        Assert.Contains(expected, fault.Message);
    }

    [Fact]
    public void Documents_name_recipes_by_their_addresses()
    {
        content.With("figures/Hat.txt", "socket top root 0,1,0").With("prefabs/Hat.xml", """
            <Prefab><Figure recipe="figures/Hat" paint="felt=#101010" tint="#FF8080"/></Prefab>
            """);
        var figure = content.Open().Load<Prefab>("prefabs/Hat").Instantiate().Get<Figure>()!;
        // The recipe has a socket and no shapes, and the socket is found without preparing any
        // mesh.
        Assert.True(figure.TryGetSocket("top", out var top, out _));
        Assert.Equal(1, top.Y);
    }

    [Fact]
    public void Parts_hang_on_their_bones_and_a_mark_mirrors_them()
    {
        var mesh = Make("""
            colours red=#C4453A
            body hips=.7 foot=2
            ~ foot box 0,0,.1 .1,.1,.2 red
            """);

        // The ankles are 0.1 high and 0.105 beside the middle; everything on a foot is twice as large here.
        Assert.Equal(0.205f, mesh.Max.X, 3);
        // Half the width of 0.1 is 0.05, doubled 0.1; added to the ankle's 0.105 this gives 0.205,
        // and the mirrored box ends at the negative of it.
        Assert.Equal(-0.205f, mesh.Min.X, 3);
        // Centre 0.1 plus half the depth, 0.1, makes 0.2, doubled 0.4.
        Assert.Equal(0.4f, mesh.Max.Z, 3);
        // Two different bones carry the vertices, one for each foot.
        Assert.Equal(2, mesh.Bones.Select(bone => bone.First).Distinct().Count());
    }

    [Fact]
    public void A_recipe_gives_its_colours_to_the_parts_it_uses_and_paint_covers_both()
    {
        // The wearer has no shape of its own, so vertex 0 belongs to the hat. The hat's own felt
        // is #101010; the wearer's felt replaces it, and paint replaces the wearer's.
        content.With("figures/Hat.txt", "colours felt=#101010 band=felt+\nbox 0,0,0 1,1,1 felt");
        const string wearer = "colours felt=#C4453A\nuse Hat 0,0,0";

        Assert.Equal("#C4453A", Make(wearer).Vertices[0].Colour.ToString());
        Assert.Equal("#39D3E0", Make(wearer, "felt=#39D3E0").Vertices[0].Colour.ToString());
        Assert.Equal("#C4453A", Make(wearer, "felt=sky").Vertices[0].Colour.ToString()); // logged, and painted as written
    }

    [Theory]
    [InlineData("ball 0,2,0 .05,.05,.05 red")]
    [InlineData("tube 0,1,0/0,3,0 .1,.1 red glow=1 fine=1")]
    public async Task From_far_away_small_and_fine_parts_are_left_out(string part)
    {
        // The box ends at 0.5 and the extra part rises above 2, so the greatest height tells
        // whether a mesh contains that part.
        var model = FigureModel.Of(Load($"colours red=#C4453A\nbox 0,0,0 1,1,1 red\n{part}"));
        await model.Prepare();
        Assert.True(model.TryGetMeshes(out var near, out var far));
        Assert.True(near.Max.Y > 2);
        Assert.Equal(0.5f, far.Max.Y, 3);
    }

    [Fact]
    public async Task A_head_that_fills_the_picture_is_rounder()
    {
        var model = FigureModel.Of(Load("colours skin=#C4453A\nbody hips=.7\nhead ball 0,0,0 .3,.3,.3 skin"));
        await model.PrepareForClose();
        model.TryGetMeshes(out var near, out _);
        // More than three times the indices at the same height: the finest mesh is rounder, not
        // larger.
        Assert.True(model.Finest!.Indices.Count > near!.Indices.Count * 3);
        Assert.Equal(near.Max.Y, model.Finest.Max.Y, 3);
    }

    [Fact]
    public void Finished_meshes_are_read_from_the_disk_as_long_as_they_are_whole_and_in_use()
    {
        var folder = Directory.CreateTempSubdirectory();
        const string text = "colours red=#C4453A\nbone lid root 0,1,0\nlid box 0,0,0 1,1,1 red\nball 0,0,0 1,1,1 red";

        // The first start finds an empty folder and has to make the mesh; the second finds the
        // files that the first one left.
        var made = Start();
        var read = Start();
        Assert.Equal(made.Vertices, read.Vertices);
        Assert.Equal(made.Bones, read.Bones);
        Assert.Equal(made.Indices, read.Indices);

        // An empty file, one cut at 100 bytes, one of zeros, one of a repeated byte, and one whose
        // length is right but whose bytes 40 to 79 are zero. The last shows that a fitting length
        // and an intact beginning are not enough to be accepted.
        Func<byte[], byte[]>[] damages =
        [
            _ => [], bytes => bytes[..100], bytes => new byte[bytes.Length], bytes => [.. bytes.Select(_ => (byte)0x7F)],
            bytes => [.. bytes[..40], .. new byte[40], .. bytes[80..]],
        ];
        foreach (var damage in damages)
        {
            foreach (var file in folder.GetFiles())
                File.WriteAllBytes(file.FullName, damage(File.ReadAllBytes(file.FullName)));
            // Whatever was done to the files, the caller gets the same vertices as from the first
            // start.
            Assert.Equal(made.Vertices, Start().Vertices);
        }

        var (unused, used) = (folder.GetFiles()[0], folder.GetFiles()[1]);
        unused.LastWriteTimeUtc = DateTime.UtcNow.AddDays(-40);
        // Setting the folder also clears it of files that were last written long ago: the one
        // dated back 40 days goes, the fresh one stays.
        FigureMeshes.Folder = folder.FullName;
        Assert.Equal(used.Name, Assert.Single(folder.GetFiles()).Name);
        folder.Delete(recursive: true);

        MeshData Start()
        {
            FigureMeshes.Folder = folder.FullName;
            return Make(text);
        }
    }

    /// <summary>
    /// Writes over the same file at each call, so one test can load several texts. Files added
    /// before, such as a hat, can still be used by them.
    /// </summary>
    FigureRecipe Load(string text) => content.With("figures/Thing.txt", text).Open().Load<FigureRecipe>("figures/Thing");

    MeshData Make(string text, string paint = "")
    {
        var model = FigureModel.Of(Load(text), null, paint);
        // Blocks until the meshes are done, since the next line expects them to be there.
        model.Prepare().Wait();
        Assert.True(model.TryGetMeshes(out var near, out _));
        return near;
    }
}

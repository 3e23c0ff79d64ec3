using System.Xml.Linq;
using Engine.Assets;
using Engine.Canvas;
using Engine.Canvas.Pictures;
using Engine.Tests.Assets;
using Engine.Tests.Elements;
using Engine.Tests.Reactive;
using SkiaSharp;

namespace Engine.Tests.Pictures;

public sealed class PictureBookTests : IDisposable
{
    readonly TemporaryContent content = new();
    readonly string icons = Path.GetTempFileName();

    public PictureBookTests() => File.WriteAllText(icons, """
        {"prefix": "signs", "icons": {"cog": {"width": 9, "body": "<path d=\"M0 0H9V9Z\"/>"}, "hearts": {"body": "<path d=\"M0 0H9V9Z\"/>"}}, "width": 512}
        """);

    public void Dispose()
    {
        content.Dispose();
        File.Delete(icons);
    }

    [Fact, Trait("Checks", "Content")]
    public void Every_picture_of_the_game_can_be_seen()
    {
        var book = new PictureBook(new AssetStore(AssetStore.FindContent()), PictureBook.IconFile);

        Assert.NotEmpty(book.Names);
        Assert.All(book.Names, name => Assert.Contains(Paint(book.Get(name)).Pixels, pixel => pixel.Alpha > 0));
    }

    [Fact, Trait("Checks", "Content")]
    public void Without_the_ready_made_signs_every_icon_has_a_simple_one()
    {
        var nodes = Directory.EnumerateFiles(Path.Combine(AssetStore.FindContent(), "art")).SelectMany(file => XDocument.Load(file).Root!.Elements()).ToList();
        var simple = nodes.Where(node => node.Name == "outline").SelectMany(node => node.Attribute("of")!.Value.Split(' ')).ToList();
        var wanted = nodes.Where(node => node.Name == "icon").Select(node => node.Attribute("source")!.Value).Distinct();

        var (missing, idle) = (string.Join(", ", wanted.Except(simple)), string.Join(", ", simple.Except(wanted)));
        Assert.True(missing == "", $"content/art/Outlines.xml: there is no outline of {missing}");
        Assert.True(idle == "", $"content/art/Outlines.xml: no icon needs the outline of {idle}");
        var book = new PictureBook(new AssetStore(AssetStore.FindContent()), "");
        Assert.All(book.Names, name => Assert.Contains(Paint(book.Get(name)).Pixels, pixel => pixel.Alpha > 0));
    }

    [Theory]
    [InlineData("<icon name='cog' source='coog'/>", "there is no ready-made icon 'coog' (did you mean 'cog'?)")]
    [InlineData("<icon name='cog'/>", "<icon> needs 'source'")]
    [InlineData("<icon name='cog' source='cog' colour='#FFFFFF'/>", "<icon> has no 'colour' (did you mean 'colours'?)")]
    [InlineData("<drawing name='box'><shape path='M0 0 L1'/></drawing>", "'path' is no path")]
    [InlineData("<drawing name='box'><shape path='M0 0 H9 V9Z' fill='whit'/></drawing>", "'whit' is no colour of 'box' (did you mean 'white'?)")]
    [InlineData("<drawing name='box'><shape path='M0 0 H9 V9Z' fill='white+much'/></drawing>", "'white+much' is no colour of 'box'")]
    [InlineData("<drawing name='box'><ovl size='5'/></drawing>", "<ovl> is no shape (did you mean 'oval'?)")]
    [InlineData("<drawing name='box' like='bax'/>", "there is no drawing 'bax' (did you mean 'box'?)")]
    [InlineData("<portrait name='Ann' skin='#F2B48A' hair='bub #5A3620'/>", "there is no part 'hair/bub' (did you mean 'hair/bob'?)")]
    [InlineData("<portrait name='Ann' skin='#F2B48A' hairs='bob'/>", "<portrait> has no 'hairs' (did you mean 'hair'?)")]
    [InlineData("<drawing name='*_Badge' of='team/*'><portrait size='50'/></drawing>", "there are no portraits 'team/*'")]
    [InlineData("<drawing name='badge'><portrait size='50'/></drawing>", "there is only a portrait in a drawing that is made of many")]
    [InlineData("<potrait name='Ann'/>", "<potrait> is no kind of art (did you mean 'portrait'?)")]
    [InlineData("<outline of='cog hearts cog' path='M0 0H9V9Z'/>", "there are two outlines of 'cog'")]
    [InlineData("<icon name='star' source='cog'/>", "there are two pictures 'star'")]
    public void A_fault_is_named_with_its_line(string line, string fault)
    {
        content.With("art/Signs.xml", $"""
            <art>
              <part name="hair/bob"><oval at="100 60" size="80" fill="hair"/></part>
              <icon name="star" source="cog"/>
              {line}
            </art>
            """);

        var exception = Assert.Throws<ContentException>(() => new PictureBook(content.Open(), icons));

        Assert.StartsWith($"content/art/Signs.xml(4): {fault}", exception.Message);
    }

    [Fact]
    public void Parts_of_a_portrait_lie_over_each_other_and_share_their_colours()
    {
        var portrait = Open("""
            <part name="outfit/plain"><ground fill="outfit"/></part>
            <part name="hair/long">
              <behind><ground fill="#FF0000"/></behind>
              <oval at="100 50" size="80" fill="hair2"/>
            </part>
            <part name="eyes/brows"><oval at="100 200" size="40" fill="hair"/></part>
            <portrait name="Ann" skin="#FFFFFF" eyes="brows" hair="long #00FF00 #0000FF" outfit="plain #FFFF00"/>
            """).Get("Ann");

        using var picture = Paint(portrait);

        Assert.Equal(new SKColor(0, 0, 255), picture.GetPixel(50, 22));
        Assert.Equal(new SKColor(0, 255, 0), picture.GetPixel(50, 100));
        Assert.Equal(new SKColor(255, 255, 0), picture.GetPixel(20, 50));
    }

    [Fact]
    public void A_drawing_can_be_made_of_every_portrait()
    {
        var book = Open("""
            <part name="outfit/plain"><ground fill="outfit"/></part>
            <drawing name="*_Badge" of="team/*"><ground fill="white"/><portrait at="50 50" size="50 58"/></drawing>
            <portrait name="team/Ann" skin="#FFFFFF" outfit="plain #FF0000"/>
            <portrait name="team/Bo" skin="#FFFFFF" outfit="plain #00FF00"/>
            <portrait name="team/*" skin="#FFFFFF" outfit="plain #0000FF"/>
            """);

        using var picture = Paint(book.Get("Bo_Badge"));

        Assert.Equal(["Ann_Badge", "Bo_Badge"], book.Names.Where(name => name.EndsWith("_Badge", StringComparison.Ordinal)).Order());
        Assert.Equal(new SKColor(0, 255, 0), picture.GetPixel(picture.Width / 2, picture.Height / 2));
        Assert.Equal(SKColors.White, picture.GetPixel(picture.Width / 10, picture.Height / 2));
    }

    [Fact]
    public void A_substitute_stands_for_whatever_has_no_picture_of_its_own()
    {
        var book = Open("""
            <drawing name="animal/*"><ground fill="white"/></drawing>
            <drawing name="animal/cat"><ground fill="ink"/></drawing>
            """);

        Assert.Equal("animal/cat", book.Get("animal/cat").Name);
        Assert.Equal("animal/*", book.Get("animal/newt").Name);
        Assert.Null(book.Find("plant/newt"));
    }

    [Fact]
    public void A_missing_picture_is_shown_as_missing_and_logged_once()
    {
        var book = Open("<drawing name='Gems'><ground fill='white'/></drawing>");
        using var log = new WrittenLog();

        var missing = book.Show("Gens");

        Assert.Same(missing, book.Show("Gens"));
        Assert.Equal("there is no picture 'Gens' (did you mean 'Gems'?)", Assert.Single(log.Lines).Message);
        Assert.Contains(Paint(missing).Pixels, pixel => pixel.Alpha == 255);
    }

    [Fact]
    public void What_is_as_large_as_its_picture_follows_when_that_gets_other_proportions()
    {
        var canvas = new PlayedCanvas();
        var mount = canvas.Root.Add(new Element { Width = Extent.Content, Height = 100 });
        var picture = mount.Add(new Picture(Open("""
            <drawing name="tall" size="50 100"><ground fill="white"/></drawing>
            <drawing name="wide" size="300 100"><ground fill="white"/></drawing>
            """)) { Key = "tall" });
        canvas.Frame();
        Assert.Equal(50, mount.Frame.Width);

        picture.Key = "wide";
        canvas.Frame();
        Assert.Equal(300, mount.Frame.Width);
    }

    [Fact]
    public void Showing_another_picture_allocates_nothing()
    {
        var picture = new Picture(Open("""
            <drawing name="star"><ground fill="white"/></drawing>
            <drawing name="animal/*"><ground fill="white"/></drawing>
            """));
        ShowBoth();

        var before = GC.GetAllocatedBytesForCurrentThread();
        ShowBoth();

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void ShowBoth()
        {
            picture.Key = "star";
            picture.Key = "animal/newt";
        }
    }

    PictureBook Open(string art) => new(content.With("art/Signs.xml", $"<art>{art}</art>").Open(), icons);

    static SKBitmap Paint(Artwork art)
    {
        var bitmap = new SKBitmap(new SKImageInfo(100, 116, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        art.Draw(canvas, 100, 116);
        return bitmap;
    }
}

/*
 * Writes texts on a ShownCanvas and judges wrapping, shrinking, marks and placing by the quads
 * that are drawn. A visible letter or picture gives one quad and a space gives none, so quads can
 * be counted against the letters of the content. Where lines matter, Only first clears away the
 * texts that were written just for measuring, and LettersInLines then finds the lines from the
 * places of the letters.
 */
using System.Numerics;
using Engine.Canvas;
using Engine.Canvas.Art;
using Engine.Drawing;

namespace Engine.Tests.Letters;

public sealed class TextTests
{
    readonly ShownCanvas canvas = new();

    /// <summary>
    /// The second string has '|' where a line must end. Only the numbers of letters are compared:
    /// "Hold the|street" expects 7 and 6.
    /// </summary>
    [Theory]
    [InlineData("Hold the street", "Hold the|street")]
    [InlineData("Der Welt-Server ruft", "Der Welt-|Server|ruft")]
    [InlineData("Улучшить всех героев", "Улучшить|всех|героев")]
    [InlineData("레벨 업 강화하기", "레벨 업|강화하기")]
    [InlineData("部隊を、強化する", "部隊|を、強|化する")] // no line begins with a comma
    [InlineData("敵は（強い）", "敵は|（強|い）")] // brackets stay with what they hold
    [InlineData("敵は「強い」か", "敵は|「強い」|か")] // a quoted name stays whole
    [InlineData("「敵だ、逃げろ」", "「敵だ、|逃げろ」")]
    [InlineData("One\nand two", "One|and two")]
    [InlineData("Я тут — да", "Я|тут —|да")]
    [InlineData("Cri « Halte »", "Cri|« Halte »")]
    [InlineData("面をオフだ", "面を|オフだ")]
    [InlineData("ジョン・スミス", "ジョン・|スミス")]
    [InlineData("アサルト\u200bライフル", "アサルト|ライフル")]
    [InlineData("敵10人だ", "敵|10人|だ")]
    [InlineData("Alle [c:good]5[/] s hell", "Alle|5 s hell")] // units stay with their number
    [InlineData("あと5 mに増える", "あと|5 mに|増える")]
    [InlineData("Take 5 a day", "Take 5|a day")]
    [InlineData("Vale 500 d'or", "Vale 500|d'or")]
    public void Lines_end_where_the_language_allows_it(string content, string lines)
    {
        var expected = lines.Split('|');
        // Every expected line is written on its own to learn its width. The widest gives the width
        // of the text, so the expected lines just fit and a break that comes too late does not.
        var widest = expected.Max(line => canvas.Write(line).PreferredWidth);
        var text = Only(canvas.Write(content, width: widest));
        text.Wraps = true;

        Assert.Equal(expected.Select(line => line.Count(letter => letter != ' ')), LettersInLines());
    }

    [Theory]
    [InlineData("aaaa aaaa aaaa a", "aaaa aaaa|aaaa a")]
    [InlineData("部部部部部部部部", "部部部部|部部部部")]
    [InlineData("aaaa aaaa", "aaaa aaaa")]
    public void Centred_lines_leave_no_single_word_for_the_last_one(string content, string lines)
    {
        var expected = lines.Split('|');
        // The inner text is written first and only measured; the outer one is the last on the
        // canvas and so the one that Only keeps. Nine tenths of the full width force a second
        // line, while a content expected on one line gets all of it.
        var text = Only(canvas.Write(content, width: canvas.Write(content).PreferredWidth * (expected.Length == 1 ? 1 : 0.9f)));
        text.Wraps = true;
        text.Align = TextAlign.Centre;

        // Filling the first line as far as possible would put 12 letters of "aaaa aaaa aaaa a"
        // there and leave a lone "a". Evened out, the lines have 8 and 5.
        Assert.Equal(expected.Select(line => line.Count(letter => letter != ' ')), LettersInLines());
    }

    [Theory]
    [InlineData("Geschwindigkeitsüberschreitungsverhütungsmaßnahme", 150, 400, true)]
    [InlineData("Удерживайте для быстрого улучшения характеристик", 300, 60, true)]
    [InlineData("Удерживайте для быстрого улучшения характеристик", 300, 40, false)]
    [InlineData("長押しで連続強化できます", 100, 40, false)]
    public void Whatever_is_too_long_gets_smaller_or_is_broken_but_never_lost(string content, float width, float height, bool wraps)
    {
        var text = Only(canvas.Write(content, width: width, height: height));
        text.Wraps = wraps;

        var letters = canvas.Draw();

        // One quad for every letter but the spaces: neither shrinking nor breaking may drop any.
        Assert.Equal(content.Count(letter => letter != ' '), letters.Count);
        var frame = text.Frame.Grown(2); // letters have soft edges
        // A letter that equals its intersection with the frame does not stick out of it on any
        // side.
        Assert.All(letters, letter => Assert.Equal(letter, letter.And(frame)));
    }

    /// <summary>
    /// The number counts quads. "[i:Gems] 50" gives a picture and two digits, and "[c:good]+5[/]%"
    /// gives three letters, since its marks take no room. "[12] [a] &lt;b" is no mark and shows all
    /// nine signs.
    /// </summary>
    [Theory]
    [InlineData("[i:Gems] 50", 3)]
    [InlineData("<sprite name=Gems><sprite name=\"Bucks\">", 2)]
    [InlineData("[c:good]+5[/]%", 3)]
    [InlineData("[12] [a] <b", 9)] // no marks
    [InlineData("[c:good", 7)]
    [InlineData("\U0001F680 \u0b95", 2)] // letters that no font of the game has
    [InlineData("a\u200bb\ufe0f", 2)]
    [InlineData("", 0)]
    public void Marks_become_pictures_and_colours_and_everything_else_is_shown(string content, int shown)
    {
        const char HalfLetter = '\ud83d'; // left over when a text is cut somewhere
        canvas.Write(content + HalfLetter);

        // The one more is the half letter at the end: it has to be shown as a single sign, and
        // must neither fail nor swallow what stands before it.
        Assert.Equal(shown + 1, canvas.Draw().Count);
    }

    [Fact]
    public void A_mark_colours_its_part_only()
    {
        canvas.Write("a[c:bad]b[/]c");
        canvas.Draw();

        // Three letters are three quads, so vertices 0, 4 and 8 are the first corners of a, b and
        // c.
        Assert.Equal([Colour.White, canvas.Theme.Colour("bad"), Colour.White], [canvas.Vertices[0].Colour, canvas.Vertices[4].Colour, canvas.Vertices[8].Colour]);
    }

    [Fact]
    public void Only_a_text_that_is_as_large_as_its_letters_moves_its_neighbours()
    {
        var row = canvas.Root.Column.Add(new Row());
        var text = row.Add(new Text(canvas.Theme.Text("num")) { Width = Extent.Content, Height = 40 });
        var neighbour = row.Add(new Element { Width = 10 });
        text.SetContent("9");
        canvas.Draw();
        var before = neighbour.Frame.Left;

        text.SetContent("10,000");
        canvas.Draw();
        // The row begins at 0, so the left side of the neighbour is just the width that the text
        // takes up.
        Assert.Equal(text.PreferredWidth, neighbour.Frame.Left, 0.01f);
        Assert.True(neighbour.Frame.Left > before);

        // From here on the width is fixed, and the much shorter "7" must leave the neighbour at
        // 200.
        text.Width = 200;
        canvas.Draw();
        text.SetContent("7");
        canvas.Draw();
        Assert.Equal(200, neighbour.Frame.Left);
    }

    [Theory]
    [InlineData(30, true)]
    [InlineData(400, false)]
    public void A_text_that_is_too_long_for_its_row_gets_smaller_and_then_is_cut(int letters, bool isWhole)
    {
        var row = canvas.Root.Column.Add(new Row { Width = 400, Height = 100, Align = Alignment.Centre });
        var icon = row.Add(new Element { Width = 100 });
        var text = row.Add(new Text(canvas.Theme.Text("body")) { Width = Extent.Content });
        text.SetContent(new string('W', letters));
        var drawn = canvas.Draw();

        // The icon keeps its 100 of the row's 400, so the text has to make do with 300 however
        // long it is.
        Assert.Equal((0, 300), (icon.Frame.Left, MathF.Round(text.Frame.Width)));
        Assert.Equal(isWhole, drawn.Count() == letters);
        // Measured between the centres of the outermost letters: above 200 the text has not shrunk
        // more than it must, and up to 300 it stays within its share.
        Assert.InRange(drawn.Max(letter => letter.Centre.X) - drawn.Min(letter => letter.Centre.X), 200, 300);
    }

    [Fact]
    public void Letters_keep_their_distances_while_a_text_glides()
    {
        var text = canvas.Write("Wobble 1,480", "num");
        // A window of another size than the canvas's own, so that letters do not fall on whole
        // pixels by themselves.
        canvas.Window = new Vector2(777, 1300);
        var distances = Distances();

        for (var step = 0; step < 20; step++)
        {
            // Steps of less than a pixel. Were every letter rounded for itself, some would jump a
            // frame before others and the exact comparison would fail.
            text.Shift += new Vector2(0.17f, 0.31f);
            Assert.Equal(distances, Distances());
        }

        List<Vector2> Distances()
        {
            var letters = canvas.Draw();
            // Taken from the first letter, which removes the movement of the text as a whole and
            // leaves only shifts between letters.
            return [.. letters.Select(letter => letter.Centre - letters[0].Centre)];
        }
    }

    // Leaves only one text on the canvas.
    Text Only(Text text)
    {
        // Destroys from the front until one child is left, so the text handed in must be the one
        // that was added last.
        while (canvas.Root.Column.Children.Count > 1)
            canvas.Root.Column.Children[0].Destroy();
        return text;
    }

    // A line ends where the next letter stands further left.
    List<int> LettersInLines()
    {
        // Relies on letters coming in reading order and on a line beginning left of where the one
        // before ended. Centres at 5, 15, 25, 5, 15 give 3 and 2. Without letters the list is
        // empty.
        var letters = canvas.Draw();
        var lines = new List<int>();
        for (var i = 0; i < letters.Count; i++)
            if (i == 0 || letters[i].Centre.X < letters[i - 1].Centre.X)
                lines.Add(1);
            else
                lines[^1]++;
        return lines;
    }
}

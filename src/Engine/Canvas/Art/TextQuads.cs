/*
 * Turns the lines of a TextLayout into quads in pixels, with y growing upwards, and keeps them
 * between drawings. Follow compares what the quads were built for with what is asked now and
 * rebuilds all of them on a difference. A change of the layout or the room is not noticed there,
 * so Forget has to be called after one. AddLines walks the letters once for the ink and once for
 * the faces, with the same steps, so that both lie on each other.
 */
using System.Runtime.InteropServices;
using Engine.Canvas.Pictures;
using Engine.Drawing;

namespace Engine.Canvas.Art;

/// <summary>A text as quads of the atlas, kept until something about them changes.</summary>
sealed class TextQuads
{
    // Parts of a letter's size: how high capitals are, and how far they are lifted so that they look centred.
    const float CapitalHeight = 0.72f;
    const float Lift = 0.015f;

    readonly List<CanvasQuad> quads = [];
    /// <summary>
    /// What the quads were built for. 0 stands for nothing, which relies on CanvasSprites not using
    /// 0 as a version.
    /// </summary>
    int version;
    float scale;
    TextAlign align;
    Colour tint;

    public ReadOnlySpan<CanvasQuad> All => CollectionsMarshal.AsSpan(quads);

    /// <summary>Has the text looked at again before it is drawn next.</summary>
    public void Forget() => version = 0;

    /// <summary>Brings the quads up to date for a room in units.</summary>
    public void Follow(TextLayout layout, CanvasSprites sprites, Vector2 room, TextAlign align, Colour tint)
    {
        // The version is noted before any sprite is asked for. Should asking change it, the next
        // call sees the difference and builds again.
        if (version == sprites.Version && scale == sprites.Scale && this.align == align && this.tint == tint)
            return;
        (version, scale, this.align, this.tint) = (sprites.Version, sprites.Scale, align, tint);
        quads.Clear();
        // All ink first, so that none covers a neighbour.
        if (layout.Style.Ink > 0)
            AddLines(layout, sprites, room, isInk: true);
        AddLines(layout, sprites, room, isInk: false);
    }

    void AddLines(TextLayout layout, CanvasSprites sprites, Vector2 room, bool isInk)
    {
        // From units at the text's full size to pixels. The room is not shrunk with the text, so
        // it is multiplied by the sprites' scale alone.
        var scale = layout.Scale * sprites.Scale;
        var size = layout.Style.Size * scale;
        var lineHeight = layout.Style.LineHeight * scale;
        // Centre of the first line, with the block centred in the room. At scale 1, two lines of
        // 36 in a room of 100 have their centres at 68 and 32.
        var middle = (room.Y + layout.Size.Y) / 2 * sprites.Scale - lineHeight / 2;
        var letters = layout.Letters;
        foreach (var line in layout.Lines)
        {
            var left = align switch
            {
                TextAlign.Left => 0,
                TextAlign.Centre => (room.X * sprites.Scale - line.Width * scale) / 2,
                _ => room.X * sprites.Scale - line.Width * scale,
            };
            // A whole pixel, so that letters of a line share one height. With the middle at 68 and
            // a size of 30 it is 68 - 10.35, rounded to 58.
            var baseLine = MathF.Floor(middle - (CapitalHeight / 2 - Lift) * size + 0.5f);
            foreach (ref readonly var letter in letters[line.Start..line.End])
            {
                if (isInk)
                    AddInk(letter, layout.Style, sprites, size, new Vector2(left, baseLine));
                else if (letter.Picture != null)
                    AddPicture(letter.Picture, sprites, size, new Vector2(left, middle));
                else
                    AddLetter(letter, layout.Style, sprites, size, new Vector2(left, baseLine));
                // Spaces and letters without a sprite move the place on as well.
                left += letter.Width * scale;
            }
            middle -= lineHeight;
        }
    }

    void AddInk(in Letter letter, TextStyle style, CanvasSprites sprites, float size, Vector2 place)
    {
        var corner = new Vector2(MathF.Floor(place.X), place.Y);
        // The sprite is made for the fraction of a pixel that the corner leaves out: 12.3 becomes
        // corner 12 and 0.3. Ink is at least a pixel wide, or small text would lose it.
        var sprite = sprites.Letter(letter.Glyph, size, place.X - corner.X, MathF.Max(1, style.Ink * size), (int)(style.Drop * size + 0.5f));
        var colour = (style.InkColour with { A = tint.A }).Premultiplied();
        // Pictures come here too, with Glyph.Nothing, which has no outline to put ink around.
        if (sprite.Place.Width > 0)
            quads.Add(new CanvasQuad(sprite, corner, colour, colour));
    }

    void AddLetter(in Letter letter, TextStyle style, CanvasSprites sprites, float size, Vector2 place)
    {
        var corner = new Vector2(MathF.Floor(place.X), place.Y);
        var sprite = sprites.Letter(letter.Glyph, size, place.X - corner.X);
        if (sprite.Place.Width == 0)
            return;
        // A colour from a mark replaces both ends, so such a letter has no gradient.
        var (top, bottom) = letter.Colour is { } own ? (own, own) : (style.Top, style.Bottom);
        var height = CapitalHeight * size;
        // Heights count from the base line. At a size of 50 a capital is 36 high, so a sprite
        // whose top is at 27 begins a quarter of the way from top to bottom colour.
        quads.Add(new CanvasQuad(sprite, corner, ColourAt(sprite.Place.Top), ColourAt(sprite.Place.Bottom)));

        // The colours run from the top of a capital to the base line.
        Colour ColourAt(float above) => top.Towards(bottom, 1 - above / height).Times(tint).Premultiplied();
    }

    void AddPicture(Artwork picture, CanvasSprites sprites, float size, Vector2 place)
    {
        // The same factor gave the letter its width in LetterReader, so the picture fills the room
        // kept for it.
        var side = (int)(LetterReader.PictureSize * size + 0.5f);
        var corner = new Vector2(MathF.Floor(place.X + 0.5f), MathF.Floor(place.Y - side / 2f + 0.5f));
        // Only the tint's alpha counts here: a picture fades with the text but keeps its colours.
        var colour = (Colour.White with { A = tint.A }).Premultiplied();
        quads.Add(new CanvasQuad(sprites.Picture(picture, side, side), corner, colour, colour));
    }
}

namespace Engine.Canvas.Art;

/// <summary>Where the pages of the atlas are kept so that they can be drawn from, usually on the graphics card.</summary>
public interface IAtlasPages
{
    /// <summary>Adds an empty square page. Pages count from 0.</summary>
    void Add(int size);

    /// <summary>Writes a rectangle of a page, its top row first, four bytes a pixel: red, green, blue, alpha, premultiplied.</summary>
    void Upload(int page, int left, int top, int width, int height, ReadOnlySpan<byte> pixels);

    /// <summary>Forgets all pages.</summary>
    void Clear();
}

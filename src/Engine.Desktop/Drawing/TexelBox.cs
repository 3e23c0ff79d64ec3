namespace Engine.Desktop.Drawing;

/// A part of a picture. The right and the upper border don't belong to it.
readonly record struct TexelBox(int Left, int Bottom, int Right, int Top)
{
    public long Area => (long)(Right - Left) * (Top - Bottom);

    /// The smallest box that holds both.
    public TexelBox With(TexelBox other) =>
        new(Math.Min(Left, other.Left), Math.Min(Bottom, other.Bottom), Math.Max(Right, other.Right), Math.Max(Top, other.Top));
}

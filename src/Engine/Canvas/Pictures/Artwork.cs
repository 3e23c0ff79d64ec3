using SkiaSharp;

namespace Engine.Canvas.Pictures;

/// <summary>A picture that can be drawn at any size.</summary>
public abstract class Artwork(string name)
{
    /// <summary>What the interface calls it.</summary>
    public string Name => name;

    /// <summary>Width divided by height where the picture has proportions of its own; 0 where it fills any place.</summary>
    public virtual float Proportion => 1;

    /// <summary>Whether it has no edges, so that it may be drawn small and stretched.</summary>
    public virtual bool IsSmooth => false;

    /// <summary>How far the picture may reach over the sides of a place so large.</summary>
    public virtual float Overhang(float width) => 0;

    /// <summary>Draws the picture into the rectangle from (0, 0) to its width and height. Y grows downwards.</summary>
    public abstract void Draw(SKCanvas canvas, float width, float height);
}

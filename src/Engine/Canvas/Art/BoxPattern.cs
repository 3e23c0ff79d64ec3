namespace Engine.Canvas.Art;

/// <summary>What is printed on the face of a box.</summary>
enum BoxPattern
{
    None,
    Stripes,
    Dots,
    Chevrons,
    Hexagons,
    Rays,
    Flames,
    Rainbow,
    Shine,
}

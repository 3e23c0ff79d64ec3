namespace Engine.Canvas.Art;

/// What is printed on the face of a box.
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

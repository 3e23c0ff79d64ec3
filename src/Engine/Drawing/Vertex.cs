using System.Numerics;

namespace Engine.Drawing;

/// <summary>A corner of a mesh. Gloss is how sharply it mirrors the sun, glow how much it shines by itself, openness how much daylight reaches it; all from 0 to 1.</summary>
public record struct Vertex(Vector3 Position, Vector3 Normal, Colour Colour, float Gloss, float Glow, float Openness);

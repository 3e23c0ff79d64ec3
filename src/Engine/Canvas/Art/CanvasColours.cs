using Engine.Drawing;
using SkiaSharp;

namespace Engine.Canvas.Art;

/// <summary>What the interface does with colours.</summary>
static class CanvasColours
{
    extension(Colour colour)
    {
        public SKColor ToSkia() => new(colour.R, colour.G, colour.B, colour.A);

        /// <summary>A part of the way to another colour.</summary>
        public Colour Towards(Colour other, float part)
        {
            part = Math.Clamp(part, 0, 1);
            return new Colour(Between(colour.R, other.R), Between(colour.G, other.G), Between(colour.B, other.B), Between(colour.A, other.A));

            byte Between(byte from, byte to) => (byte)(from + (to - from) * part + 0.5f);
        }

        /// <summary>The colour as light that falls through another one.</summary>
        public Colour Times(Colour other) =>
            new(Product(colour.R, other.R), Product(colour.G, other.G), Product(colour.B, other.B), Product(colour.A, other.A));

        /// <summary>Red, green and blue as strong as alpha says.</summary>
        public Colour Premultiplied() => new(Product(colour.R, colour.A), Product(colour.G, colour.A), Product(colour.B, colour.A), colour.A);

        /// <summary>Less of a premultiplied colour.</summary>
        public Colour Faded(float alpha) =>
            new((byte)(colour.R * alpha + 0.5f), (byte)(colour.G * alpha + 0.5f), (byte)(colour.B * alpha + 0.5f), (byte)(colour.A * alpha + 0.5f));
    }

    /// <summary>Colours from top to bottom, one or more.</summary>
    public static SKShader Gradient(float top, float bottom, params Colour[] colours) =>
        SKShader.CreateLinearGradient(new SKPoint(0, top), new SKPoint(0, bottom), ToSkia(colours.Length > 1 ? colours : [colours[0], colours[0]]), null, SKShaderTileMode.Clamp);

    public static SKColor[] ToSkia(Colour[] colours) => Array.ConvertAll(colours, colour => colour.ToSkia());

    static byte Product(byte a, byte b) => (byte)((a * b + 127) / 255);
}

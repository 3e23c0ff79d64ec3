using Engine.Drawing;
using SkiaSharp;

namespace Engine.Canvas.Art;

/// What the interface does with colours.
static class CanvasColours
{
    extension(Colour colour)
    {
        public SKColor ToSkia() => new(colour.R, colour.G, colour.B, colour.A);

        /// A part of the way to another colour.
        public Colour Towards(Colour other, float part)
        {
            part = Math.Clamp(part, 0, 1);
            return new Colour(Between(colour.R, other.R), Between(colour.G, other.G), Between(colour.B, other.B), Between(colour.A, other.A));

            byte Between(byte from, byte to) => (byte)(from + (to - from) * part + 0.5f);
        }

        /// The colour as light that falls through another one.
        public Colour Times(Colour other) =>
            new(Product(colour.R, other.R), Product(colour.G, other.G), Product(colour.B, other.B), Product(colour.A, other.A));

        /// Red, green and blue as strong as alpha says.
        public Colour Premultiplied() => new(Product(colour.R, colour.A), Product(colour.G, colour.A), Product(colour.B, colour.A), colour.A);

        /// Less of a premultiplied colour.
        public Colour Faded(float alpha) =>
            new((byte)(colour.R * alpha + 0.5f), (byte)(colour.G * alpha + 0.5f), (byte)(colour.B * alpha + 0.5f), (byte)(colour.A * alpha + 0.5f));
    }

    /// Colours from top to bottom, one or more.
    public static SKShader Gradient(float top, float bottom, params Colour[] colours) =>
        SKShader.CreateLinearGradient(new SKPoint(0, top), new SKPoint(0, bottom), ToSkia(colours.Length > 1 ? colours : [colours[0], colours[0]]), null, SKShaderTileMode.Clamp);

    public static SKColor[] ToSkia(Colour[] colours) => Array.ConvertAll(colours, colour => colour.ToSkia());

    static byte Product(byte a, byte b) => (byte)((a * b + 127) / 255);
}

using System.Numerics;

namespace Game.Domain;

public static partial class CoreConstants
{
    /// <summary>Where the player can aim on a screen of this size, in pixels from its lower left corner. Below the borders lies the interface.</summary>
    public readonly record struct Screen(Vector2 Size)
    {
        public const float LOWER_BORDER_SCALE = 0.28f;

        const float LowerBorderAimDownScale = 0.1f;

        public float ScreenHalfX => Size.X / 2;
        public float ScreenHalfY => Size.Y / 2;
        public Vector3 ScreenCenter => new(Size / 2, 0);
        public float LowerBorder => Size.Y * LOWER_BORDER_SCALE;

        /// <summary>The border where heroes stand high and look down at the street.</summary>
        public float LowerBorderAimDown => Size.Y * LowerBorderAimDownScale;
    }
}

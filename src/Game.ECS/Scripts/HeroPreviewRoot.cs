using Engine.Cameras;
using Engine.Drawing;
using Engine.Figures;

namespace Game.ECS.Scripts;

/// <summary>A small stage on which a menu shows a hero.</summary>
public sealed class HeroPreviewRoot : Component
{
    public Transform root;
    public Camera camera;
    public VirtualCamera virtualCamera;
    public VirtualCamera detailedVirtualCamera;

    /// <summary>How tall somebody may stand here, in metres, before the menu's titles cover their hat; 0 is no limit.</summary>
    public float headroom;

    /// <summary>What stands behind the hero, and what the hero stands on.</summary>
    public Figure bg;
    public Figure pedestal;

    public FigureRecipe blueBg;
    public FigureRecipe purpleBg;
    public Colour blueColor;
    public Colour purpleColor;

    public ByBackground<FigureRecipe> BackgroundDict => new(blueBg, purpleBg);

    public ByBackground<Colour> Colors => new(blueColor, purpleColor);

    public readonly record struct ByBackground<T>(T Blue, T Purple)
    {
        public T this[BackgroundTypes type] => type == BackgroundTypes.Blue ? Blue : Purple;
    }
}

public enum BackgroundTypes
{
    Blue,
    Purple,
}

using Game.Domain.Heroes;
using Game.ECS.Scripts;

namespace Game.ECS.Components.Heroes;

/// <summary>A hero who only poses, on the stage of a menu.</summary>
public struct HeroPreviewComponent
{
    public HeroModel model;
    public HeroPreviewRoot previewRoot;
    public bool isBeaten;

    /// <summary>What he has yet to do.</summary>
    public HeroReaction reaction;
}

/// <summary>What a hero on a stage does for the player.</summary>
public enum HeroReaction
{
    None,
    Greet,
    Rejoice,

    /// <summary>Again and again, until he leaves the stage.</summary>
    Triumph,
}

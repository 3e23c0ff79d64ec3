using Game.Domain.Heroes;
using Game.ECS.Scripts;

namespace Game.ECS.Components.Heroes;

/// <summary>A hero who only poses, on the stage of a menu.</summary>
public struct HeroPreviewComponent
{
    public HeroModel model;
    public HeroPreviewRoot previewRoot;
    public bool isBeaten;

    /// <summary>The reaction that the hero has yet to show.</summary>
    public HeroReaction reaction;
}

/// <summary>What a hero on a stage does to greet the player or to celebrate.</summary>
public enum HeroReaction
{
    None,
    Greet,
    Rejoice,

    /// <summary>Repeats until the hero leaves the stage.</summary>
    Triumph,
}

using Game.Domain.Heroes;
using Game.ECS.Scripts;

namespace Game.ECS.Components.Heroes;

/// A hero who only poses, on the stage of a menu.
public struct HeroPreviewComponent
{
    public HeroModel model;
    public HeroPreviewRoot previewRoot;
    public bool isBeaten;

    /// What he has yet to do.
    public HeroReaction reaction;
}

/// What a hero on a stage does for the player.
public enum HeroReaction
{
    None,
    Greet,
    Rejoice,

    /// Again and again, until he leaves the stage.
    Triumph,
}

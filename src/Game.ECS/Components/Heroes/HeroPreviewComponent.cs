using Game.Domain.Heroes;
using Game.ECS.Scripts;

namespace Game.ECS.Components.Heroes;

/// A hero who only poses, on the stage of a menu.
public struct HeroPreviewComponent
{
    public HeroModel model;
    public HeroPreviewRoot previewRoot;
    public bool isBeaten;
}

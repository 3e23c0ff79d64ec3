/*
 * Shows the state's hero camera in a picture, setting it again, even to null, on each Render.
 */
using Engine.Cameras;

namespace Game.UI.Views.Heroes;

public interface IHeroStageState
{
    Camera? HeroCamera { get; }
}

public sealed class HeroStageView : AutoView<IHeroStageState>
{
    [ViewPart] readonly CameraPicture heroPicture;

    protected override void Render()
    {
        base.Render();
        heroPicture.Camera = State.HeroCamera;
    }
}

/*
 * Pairs a hero's model with a touch zone, each a nested state with its own panel; the view itself
 * adds no variables or events.
 */
namespace Game.UI.Views.Heroes;

public interface IHeroFullModelPreviewState
{
    IState ModelPreviewState { get; }

    IState TouchZoneState { get; }
}

public sealed class HeroFullModelPreviewView : AutoView<IHeroFullModelPreviewState>
{
    [ViewPart] readonly ViewPanel previewModel;
    [ViewPart] readonly ViewPanel touchZoneView;

    protected override void Render()
    {
        base.Render();
        previewModel.Render(State.ModelPreviewState);
        touchZoneView.Render(State.TouchZoneState);
    }
}

/*
 * Binds whether the preview is enabled and passes the view_model event to the state's ViewModel,
 * with no nested panels of its own.
 */
namespace Game.UI.Views.Heroes;

public interface IHeroesModelPreviewButtonState
{
    void ViewModel();

    bool PreviewEnabled { get; }
}

public sealed class HeroesModelPreviewButtonView : AutoView<IHeroesModelPreviewButtonState>
{
    protected override AutoViewVariableBinding[] Variables => [this.Variable("preview_enabled", () => State.PreviewEnabled)];

    protected override AutoViewEventBinding[] Events => [this.Event("view_model", () => State.ViewModel())];
}

/*
 * Shows a loading screen that reads nothing from its state.
 */
namespace Game.UI.Views.Screens;

public interface ILoadingScreenState;

public sealed class LoadingScreenView : AutoView<ILoadingScreenState>;

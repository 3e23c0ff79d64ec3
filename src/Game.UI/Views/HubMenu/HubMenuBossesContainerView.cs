namespace Game.UI.Views.HubMenu;

public interface IHubMenuBossesContainerState;

public sealed class HubMenuBossesContainerView : AutoView<IHubMenuBossesContainerState>;

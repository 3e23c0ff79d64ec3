namespace Game.Domain.Navigation;

/// <summary>Where the player is and where they want to go. The update flow takes them there.</summary>
public sealed class NavigationModel(Lifetime lifetime, GameData gameData) : Model(lifetime)
{
    readonly Atom<SceneType> currentScene = new(SceneType.Startup);
    readonly Atom<bool> hubRequested = new(false);
    readonly Atom<string?> requestedHubTab = new(null);

    public SceneType CurrentScene
    {
        get => currentScene.Value;
        set => currentScene.Value = value;
    }

    public bool HubRequested
    {
        get => hubRequested.Value;
        set => hubRequested.Value = value;
    }

    /// <summary>The tab that the hub opens with, if not its usual one.</summary>
    public string? RequestedHubTab
    {
        get => requestedHubTab.Value;
        set => requestedHubTab.Value = value;
    }

    /// <summary>The location where the player is, or was last.</summary>
    public string? CurrentLocation => gameData.CurrentLocation.Value;
}

namespace Engine.Hosting;

/// <summary>What happens to the game as a program: put away, taken up again, left for another window, closed.</summary>
public sealed class Lifecycle
{
    volatile bool quitRequested;
    bool hadFocus;

    /// <summary>The game was put away (true) or taken up again (false). No frames run in between.</summary>
    public event Action<bool>? PauseChanged;

    /// <summary>The player turned to another program. The game goes on, but this is a good moment to save.</summary>
    public event Action? FocusLost;

    /// <summary>The game ends: the last moment to save.</summary>
    public event Action? Quitting;

    /// <summary>The player opened a link to the game while it was running.</summary>
    public event Action<string>? LinkOpened;

    /// <summary>Whether the game is put away.</summary>
    public bool IsPaused { get; private set; }

    /// <summary>Whether the player has turned to another program and not come back yet.</summary>
    public bool IsAway { get; private set; }

    /// <summary>Whether the game ends after this frame.</summary>
    public bool IsQuitRequested => quitRequested;

    /// <summary>Ends the game after this frame. Any thread may ask.</summary>
    public void RequestQuit() => quitRequested = true;

    /// <summary>Tells the game of a link that the player opened.</summary>
    public void OpenLink(string link) => Tell(LinkOpened, listener => listener(link));

    internal void Follow(IGameScreen screen)
    {
        if (screen.IsCloseRequested)
            RequestQuit();
        if (screen.IsHidden != IsPaused)
        {
            IsPaused = screen.IsHidden;
            Tell(PauseChanged, listener => listener(IsPaused));
        }
        var wasAway = IsAway;
        hadFocus |= screen.HasFocus;
        IsAway = hadFocus && !screen.HasFocus;
        if (IsAway && !wasAway)
            Tell(FocusLost, static listener => listener());
    }

    internal void Quit() => Tell(Quitting, static listener => listener());

    // One that fails must not keep the others from saving.
    static void Tell<TListener>(TListener? listeners, Action<TListener> call) where TListener : Delegate
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
            try
            {
                call(listener);
            }
            catch (Exception exception)
            {
                Log.Exception(exception, "Something failed when the game was put away, taken up again, closed or sent a link");
            }
    }
}

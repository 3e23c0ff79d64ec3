namespace Game.Domain.MainMenu;

/// What the screen of a battle shows for now. Nothing of it is saved.
public sealed class MainMenuStateModel(Lifetime lifetime) : Model(lifetime)
{
    readonly Atom<bool> hudIsVisible = new(true);
    readonly Atom<bool> unitIntroShown = new(false);

    public bool HudIsVisible
    {
        get => hudIsVisible.Value;
        set => hudIsVisible.Value = value;
    }

    /// The player wants a pause. The wish waits while a flow runs that lets no other one start.
    public bool IsPauseRequested { get; set; }

    /// The hero whose card was tapped last, until the hand-over to him begins.
    public string? RequestedHeroGuid { get; set; }

    /// Whether a new enemy was introduced in the running battle: one is enough.
    public bool UnitIntroShown
    {
        get => unitIntroShown.Value;
        set => unitIntroShown.Value = value;
    }
}

using Engine.Reactive;
using Velmora;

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

    /// Whether a new enemy was introduced in the running battle: one is enough.
    public bool UnitIntroShown
    {
        get => unitIntroShown.Value;
        set => unitIntroShown.Value = value;
    }
}

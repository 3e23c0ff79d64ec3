using Engine.Ecs;

namespace Game.Domain.MainMenu;

/// <summary>What the screen of a battle shows for now. Nothing of it is saved.</summary>
public sealed class MainMenuStateModel(Lifetime lifetime, World world) : Model(lifetime)
{
    readonly Atom<bool> hudIsVisible = new(true);
    readonly Atom<bool> unitIntroShown = new(false);
    string? requestedHeroGuid;

    public bool HudIsVisible
    {
        get => hudIsVisible.Value;
        set => hudIsVisible.Value = value;
    }

    /// <summary>The player wants a pause. The wish waits while a flow runs that lets no other one start.</summary>
    public bool IsPauseRequested { get; internal set; }

    /// <summary>Whether a new enemy was introduced in the running battle: one is enough.</summary>
    public bool UnitIntroShown
    {
        get => unitIntroShown.Value;
        set => unitIntroShown.Value = value;
    }

    public void RequestPause()
    {
        IsPauseRequested = true;
        world.RequestAppUpdateFlow();
    }

    /// <summary>When several cards are tapped before the change of hero can begin, the last one counts.</summary>
    public void RequestHero(string guid)
    {
        requestedHeroGuid = guid;
        world.RequestAppUpdateFlow();
    }

    public string? TakeRequestedHero()
    {
        var guid = requestedHeroGuid;
        requestedHeroGuid = null;
        return guid;
    }
}

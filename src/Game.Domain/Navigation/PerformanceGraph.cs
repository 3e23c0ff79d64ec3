namespace Game.Domain.Navigation;

/// <summary>Whether the times of the last frames are drawn over the game.</summary>
public sealed class PerformanceGraph(Lifetime lifetime) : Model(lifetime)
{
    readonly Atom<bool> isShown = new(false);

    public bool IsShown
    {
        get => isShown.Value;
        set => isShown.Value = value;
    }
}

using Engine.Canvas;

namespace Velmora.UI.AnimationSequencer;

/// <summary>Gives names to elements to which sequences in this element can move or turn something.</summary>
public sealed class AnimationSequencerNamedTargets : ElementBehaviour
{
    readonly List<(string Name, Element Target)> targets = [];

    /// <summary>The elements that have names from the beginning: their own ones.</summary>
    public Element[] Targets
    {
        set
        {
            foreach (var target in value)
                SetTarget(target.Name, target);
        }
    }

    /// <summary>Whether there is a target of a name.</summary>
    public bool IsTargetDefined(string name) => GetTarget(name) != null;

    /// <summary>The target of a name, or nothing.</summary>
    public Element? GetTarget(string name) => targets.Find(entry => entry.Name == name).Target;

    /// <summary>The names of all targets.</summary>
    public IEnumerable<string> EnumerateTargetNames() => targets.Select(static entry => entry.Name);

    /// <summary>Gives a name to a target. The one that had it before loses it.</summary>
    public void SetTarget(string name, Element target)
    {
        var place = targets.FindIndex(entry => entry.Name == name);
        if (place < 0)
            targets.Add((name, target));
        else
            targets[place] = (name, target);
    }
}

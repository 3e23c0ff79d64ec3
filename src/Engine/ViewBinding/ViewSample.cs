using Engine.Assets;

namespace Engine.ViewBinding;

/// <summary>Values of variables under which a view can be looked at without a game behind it.</summary>
public sealed class ViewSample
{
    readonly IReadOnlyList<(string Variable, string Value)> values;

    internal ViewSample(string name, IReadOnlyList<(string Variable, string Value)> values, IReadOnlyList<ViewSampleContent> contents) =>
        (Name, this.values, Contents) = (name, values, contents);

    /// <summary>What the view file calls it.</summary>
    public string Name { get; }

    /// <summary>Other views that stand in the view's panels meanwhile.</summary>
    public IReadOnlyList<ViewSampleContent> Contents { get; }

    /// <summary>Gives the values to the variables of a view.</summary>
    public void Fill(ViewContext view)
    {
        foreach (var (name, value) in values)
        {
            var variable = view.FindVariable<ViewVariable>(name)
                ?? throw new ContentException($"sample '{Name}' gives a value to '{name}', which {view.GetType().Name} does not declare");
            variable.ReadFallback(value);
        }
    }
}

/// <summary>A view that a sample puts into a panel.</summary>
public sealed record ViewSampleContent(string Panel, string Address, ViewSample Sample);

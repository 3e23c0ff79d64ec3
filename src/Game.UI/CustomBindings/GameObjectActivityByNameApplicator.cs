using Engine.Canvas;

namespace Game.UI.CustomBindings;

/// <summary>Shows the one child of an element that is named like a value: showOnly="{role}".</summary>
[ViewAttribute("showOnly")]
public sealed class GameObjectActivityByNameApplicator : ComponentApplicator<Element, ViewVariableString>
{
    public override void Apply(Element target, ViewVariableString source)
    {
        var name = source.Value;
        foreach (var child in target.Children)
            child.IsShown = child.Name == name;
    }
}

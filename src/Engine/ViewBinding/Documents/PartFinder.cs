using Engine.Canvas;
using Engine.ViewBinding.Expressions;

namespace Engine.ViewBinding.Documents;

/// <summary>Finds elements, behaviours and sequences of a view file for whatever refers to them.</summary>
sealed class PartFinder(ViewBlueprint blueprint)
{
    public IEnumerable<string> Names =>
        blueprint.Elements.Select(element => element.Name).Concat(blueprint.Behaviours.OfType<SequenceBlueprint>().Select(sequence => sequence.Name));

    public static bool IsPart(Type type) =>
        type.IsAssignableTo(typeof(Element)) || type.IsAssignableTo(typeof(ElementBehaviour)) && !type.IsAssignableTo(typeof(ViewContext));

    /// <summary>The sequence with a name, the element with a name, or a behaviour on that element; whatever is of the type.</summary>
    public Func<LiveView, object?>? Find(Type type, string name)
    {
        if (type == typeof(Canvas.Sequences.AnimationSequence))
            return At(blueprint.Behaviours.FindIndex(behaviour => behaviour is SequenceBlueprint sequence && sequence.Name == name));
        var element = blueprint.Elements.FindIndex(element => element.Name == name);
        return element < 0 ? null : On(element, type);
    }

    /// <summary>All elements with a name, or a behaviour on each of them.</summary>
    public Func<LiveView, object?>[] FindAll(Type type, string name) =>
        [.. Enumerable.Range(0, blueprint.Elements.Count).Where(i => blueprint.Elements[i].Name == name).Select(i => On(i, type)).OfType<Func<LiveView, object?>>()];

    /// <summary>The element itself or a behaviour on it.</summary>
    public Func<LiveView, object?>? On(int element, Type type)
    {
        if (blueprint.Elements[element].Kind.Type.IsAssignableTo(type))
            return view => view.Elements[element];
        if (type == typeof(Canvas.Sequences.AnimationSequence))
            return At(blueprint.Behaviours.FindIndex(behaviour => behaviour is SequenceBlueprint && behaviour.Element == element));
        foreach (var behaviour in blueprint.Behaviours.OfType<ClassBlueprint>())
        {
            if (behaviour.Element != element || !type.IsAssignableTo(behaviour.Type) && !behaviour.Type.IsAssignableTo(type))
                continue;
            // One button serves all bindings of an element, so it has to be of the most derived class that any of them needs.
            if (type.IsAssignableTo(behaviour.Type))
                behaviour.Type = type;
            return At(blueprint.Behaviours.IndexOf(behaviour));
        }
        // A button is added without a word in the file. Other behaviours have content of their own, so the file must name them.
        if (type.IsAbstract || !type.IsAssignableTo(typeof(PointerBehaviour)))
            return null;
        blueprint.Behaviours.Add(new ClassBlueprint(element, type));
        return At(blueprint.Behaviours.Count - 1);
    }

    static Func<LiveView, object?>? At(int behaviour) => behaviour < 0 ? null : view => view.Behaviours[behaviour];
}

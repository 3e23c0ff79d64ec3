using System.Reflection;
using Engine.Canvas;
using Engine.ViewBinding.Expressions;

namespace Engine.ViewBinding.Documents;

/// <summary>What a view file says, checked and ready to be made many times.</summary>
sealed class ViewBlueprint
{
    public ViewBlueprint(Type type)
    {
        Type = type;
        Example = (ViewContext)Activator.CreateInstance(type)!;
        VariableCount = Example.VariablesCount;
    }

    public Type Type { get; }

    /// <summary>A view of the class that tells the names and kinds of its variables and events.</summary>
    public ViewContext Example { get; }

    /// <summary>The variables of the class and the results of the functions in the file.</summary>
    public int VariableCount { get; set; }

    /// <summary>In the order of the document, so parents come first.</summary>
    public List<ElementBlueprint> Elements { get; } = [];

    public List<BehaviourBlueprint> Behaviours { get; } = [];

    /// <summary>Fields of the view's class that hold parts of the view.</summary>
    public List<(FieldInfo Field, Func<LiveView, object?> Value)> Parts { get; } = [];

    public Element Make()
    {
        var context = (ViewContext)Activator.CreateInstance(Type)!;
        var view = new LiveView(context, VariableCount, Elements.Count, Behaviours.Count);
        for (var i = 0; i < Elements.Count; i++)
            view.Elements[i] = Elements[i].Make(view);
        for (var i = 0; i < Behaviours.Count; i++)
            view.Behaviours[i] = Behaviours[i].Make(view);
        // Behaviours may refer to each other and to the results of functions, so all of them are there first.
        for (var i = 0; i < Behaviours.Count; i++)
            Behaviours[i].Fill(view.Behaviours[i], view);
        foreach (var (field, value) in Parts)
            field.SetValue(context, value(view));

        view.Elements[0].Add(context);
        for (var i = 0; i < Behaviours.Count; i++)
        {
            view.Elements[Behaviours[i].Element].Add(view.Behaviours[i]);
            if (view.Behaviours[i] is BindingBehaviour binding)
                context.Listeners.Add(binding);
        }
        return view.Elements[0];
    }
}

sealed class ElementBlueprint(ElementKind kind, int parent)
{
    public string Name { get; set; } = "";

    /// <summary>Values that never change.</summary>
    public List<Action<Element>> Settings { get; } = [];

    public ElementKind Kind => kind;

    public Element Make(LiveView view)
    {
        var made = MakeAlone();
        if (parent >= 0)
            view.Elements[parent].Add(made);
        return made;
    }

    public Element MakeAlone()
    {
        var made = kind.Make();
        foreach (var set in Settings)
            set(made);
        return made;
    }
}

using Engine.Canvas;

namespace Engine.ViewBinding.Expressions;

/// <summary>One view made of a file, as its bindings see it.</summary>
sealed class LiveView
{
    public LiveView(ViewContext context, int variables, int elements, int behaviours)
    {
        Context = context;
        Contexts = [context];
        Variables = new ViewVariable[variables];
        for (var i = 0; i < context.VariablesCount; i++)
            Variables[i] = context.GetVariable(i);
        Elements = new Element[elements];
        Behaviours = new ElementBehaviour[behaviours];
    }

    /// <summary>The view's own class.</summary>
    public ViewContext Context { get; }

    public ViewContext[] Contexts { get; }

    /// <summary>The variables of the view's class, then the results of the functions in the file.</summary>
    public ViewVariable[] Variables { get; }

    public Element[] Elements { get; }

    public ElementBehaviour[] Behaviours { get; }
}

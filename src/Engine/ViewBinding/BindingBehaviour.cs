using Engine.Canvas;
using Engine.Reactive;

namespace Engine.ViewBinding;

/// <summary>A behaviour that ties an element of a view file to the view's variables and events.</summary>
public abstract class BindingBehaviour : ElementBehaviour
{
    /// <summary>Runs once a view object, before the view shows its first state. The lifetime is the view's.</summary>
    public virtual void Setup(Lifetime lifetime) { }

    /// <summary>Runs whenever the view renders. What it reads has the view render again after a change.</summary>
    public virtual void LinkToRender() { }
}

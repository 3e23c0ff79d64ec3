using Engine.Canvas;
using Engine.Canvas.Sequences;
using Engine.Documents;
using Engine.ViewBinding.Expressions;

namespace Engine.ViewBinding.Documents;

/// <summary>A behaviour of a view file. The element is given by its place in the document.</summary>
abstract class BehaviourBlueprint(int element)
{
    public int Element => element;

    public abstract ElementBehaviour Make(LiveView view);

    /// <summary>Sets what may refer to other parts of the view.</summary>
    public virtual void Fill(ElementBehaviour made, LiveView view) { }
}

/// <summary>An attribute of an element that follows the view's variables.</summary>
sealed class AttributeBlueprint(int element, ElementAttribute attribute, Template template, Phrase phrase) : BehaviourBlueprint(element)
{
    public override ElementBehaviour Make(LiveView view) => new AttributeApplicator(attribute, template, phrase, view);
}

/// <summary>A text that stands where a variable is wanted. The variable gets a place among those of the view.</summary>
sealed class TextAdapterBlueprint<TResult, TVariable> : BehaviourBlueprint where TVariable : ViewVariable<TResult>, new()
{
    readonly int result;
    readonly Template template;

    public TextAdapterBlueprint(int element, int result, Template template) : base(element)
    {
        template.Check(ValueReader.For<TResult>());
        (this.result, this.template) = (result, template);
    }

    public override ElementBehaviour Make(LiveView view)
    {
        var adapter = new TextAdapter<TResult, TVariable>(template, view);
        view.Variables[result] = adapter.Result;
        return adapter;
    }
}

/// <summary>A behaviour that the file names by its class, its attribute or its function.</summary>
sealed class ClassBlueprint(int element, Type type) : BehaviourBlueprint(element)
{
    /// <summary>Bindings may need a more derived class than the one that is there.</summary>
    public Type Type { get; set; } = type;

    /// <summary>Where the result of a function stands among the view's variables.</summary>
    public int? Result { get; init; }

    public List<MemberSetting> Settings { get; } = [];

    public override ElementBehaviour Make(LiveView view)
    {
        var made = (ElementBehaviour)Activator.CreateInstance(Type)!;
        if (Result is { } result)
            view.Variables[result] = ((ViewContext)made).GetVariable(0);
        return made;
    }

    public override void Fill(ElementBehaviour made, LiveView view)
    {
        foreach (var setting in Settings)
            setting.Apply(made, view);
    }
}

sealed class SequenceBlueprint(int element, string name) : BehaviourBlueprint(element)
{
    public string Name => name;

    public List<(Type Type, List<MemberSetting> Settings)> Steps { get; } = [];

    public override ElementBehaviour Make(LiveView view) => new AnimationSequence { Name = name };

    public override void Fill(ElementBehaviour made, LiveView view)
    {
        foreach (var (type, settings) in Steps)
        {
            var step = (SequenceStep)Activator.CreateInstance(type)!;
            foreach (var setting in settings)
                setting.Apply(step, view);
            ((AnimationSequence)made).Steps.Add(step);
        }
    }
}

/// <summary>A value that goes into a property or field of a behaviour or a step.</summary>
readonly record struct MemberSetting(Member Member, Func<LiveView, object?> Value)
{
    public void Apply(object target, LiveView view) => Member.Set(target, Value(view));
}

/*
 * Supplies a view context and small extensions for tests of view binding. CrateView holds atoms as
 * its model and lists typed variables and events by index; Bind joins each atom to the variable at
 * its place. The other classes add a variable type, two functions named "part", an applicator that
 * counts its runs, and a button with its binder.
 */
using Engine.Canvas;
using Engine.Canvas.Sequences;
using Engine.Reactive;
using Engine.ViewBinding;

namespace Engine.Tests.ViewBinding;

/// <summary>The class of a view about a crate.</summary>
public sealed class CrateView : ViewContext
{
    /// <summary>
    /// The position is the index used by GetVariable and by the calls in Bind, so a new entry
    /// belongs at the end.
    /// </summary>
    readonly ViewVariable[] variables =
    [
        new ViewVariableString { Name = "label" }, new ViewVariableInt { Name = "count" }, new ViewVariableFloat { Name = "weight" },
        new ViewVariableBool { Name = "is_open" }, new ViewVariableBool { Name = "is_mine" }, new ViewVariableCoins { Name = "price" },
    ];

    readonly ViewEventBase[] events = [new ViewEvent { Name = "take" }, new ViewEvent<int> { Name = "choose" }, new ViewEvent { Name = "shake" }];

    public Atom<string> Label { get; } = new("apples");
    public Atom<int> Count { get; } = new(3);
    public Atom<float> Weight { get; } = new(1.5f);
    public Atom<bool> IsOpen { get; } = new(false);
    public Atom<bool> IsMine { get; } = new(true);
    public Atom<long> Price { get; } = new(1200);

    /// <summary>
    /// Nothing in this class assigns the parts, so readers must expect null or an empty array.
    /// </summary>
    [ViewPart] public readonly Element? lid;
    [ViewPart] public readonly Button? handle;
    [ViewPart] public readonly AnimationSequence? open;
    [ViewPart] public readonly Element[] nails = [];

    public override int VariablesCount => variables.Length;
    public override int EventCount => events.Length;
    public override ViewVariable GetVariable(int index) => variables[index];
    public override ViewEventBase GetEvent(int index) => events[index];

    /// <summary>Until then the variables have no values.</summary>
    public void Bind()
    {
        // Number and type must fit the entry in variables.
        Follow(0, Label);
        Follow(1, Count);
        Follow(2, Weight);
        Follow(3, IsOpen);
        Follow(4, IsMine);
        Follow(5, Price);
    }

    /// <summary>
    /// A wrong type fails in the cast with an InvalidCastException. The computed value passes on
    /// changes of the atom and, on the eternal lifetime, is not ended with a view.
    /// </summary>
    void Follow<T>(int variable, Atom<T> value) => ((ViewVariable<T>)variables[variable]).Source = new Computed<T>(Lifetime.Eternal, () => value.Value);
}

/// <summary>A kind of number that this assembly adds.</summary>
public sealed class ViewVariableCoins : ViewVariable<long>
{
    public override string TypeDisplayName => "Coins";
    public override bool IsNumber => true;
    public override double AsNumber => Value;

    public override void AppendValueTo(TextBuilder text)
    {
        // Shows thousands with one decimal: 1200 becomes "1.2K" and 0 becomes "0.0K".
        text.Append(Value / 1000f, "0.0");
        text.Append("K");
    }
}

/// <summary>
/// Shares its name with the adapter for coins; the types of Amount and Whole tell them apart.
/// </summary>
[ViewFunction("part")]
public sealed class FloatPartAdapter : Adapter<float, ViewVariableFloat>
{
    public ViewVariableFloat Amount = null!;
    public ViewVariableFloat Whole = null!;
    public bool Clamped;

    /// <summary>
    /// Clamping limits the top alone: 3 of 2 gives 1 instead of 1.5, and a negative part stays
    /// negative. A Whole of zero does not throw, as this is float division.
    /// </summary>
    public override float Adapt() => Clamped ? MathF.Min(1, Amount.Value / Whole.Value) : Amount.Value / Whole.Value;
}

[ViewFunction("part")]
public sealed class CoinsPartAdapter : Adapter<float, ViewVariableFloat>
{
    public ViewVariableCoins Amount = null!;
    public ViewVariableCoins Whole = null!;

    /// <summary>
    /// The cast comes before the division; in whole numbers 1 of 2 would give 0.
    /// </summary>
    public override float Adapt() => (float)Amount.Value / Whole.Value;
}

/// <summary>Counts how often its variable came to the element.</summary>
[ViewAttribute("counts")]
public sealed class CountingApplicator : ComponentApplicator<Element, ViewVariableInt>
{
    public int Runs { get; private set; }
    /// <summary>
    /// Infinity lets each value through. With a limit of 2, a source of 3 sets Grow to 2.
    /// </summary>
    public float Limit = float.PositiveInfinity;

    public override void Apply(Element target, ViewVariableInt source)
    {
        Runs++;
        target.Grow = MathF.Min(Limit, source.Value);
    }
}

/// <summary>A button of the game's own.</summary>
public sealed class SlowButton : Button
{
    public float Seconds { get; set; }
}

/// <summary>
/// Adds no behaviour to its base class, just the places for a button and an event.
/// </summary>
[ViewAttribute("slow", nameof(Event))]
public sealed class SlowBinder : BindingBehaviour
{
    public SlowButton Button { get; set; } = null!;
    public ViewEvent Event { get; set; } = null!;
}

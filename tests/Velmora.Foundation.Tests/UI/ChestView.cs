/*
 * Binds names used in view files to the data of a chest, and records what the binding does.
 * ChestView offers variables and events to the elements of its file, while Spy, applied through
 * the "spy" attribute, logs the steps its variable goes through.
 */
using Engine.ViewBinding;
using Velmora.UI;

namespace Velmora.Foundation.Tests.UI;

enum Metal
{
    Iron,
    Gold,
}

sealed class ChestView : AutoView<IChestState>
{
    public int Renders { get; private set; }

    /// <summary>
    /// The last value of a variable is its preview, shown while there is no state; the lambda reads
    /// State and so needs one.
    /// </summary>
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("coins", () => State.Data.Coins.Value, 25),
        this.Variable("lvl", () => State.Data.Level.Value, 3),
        this.Variable("weight", () => State.Data.Weight.Value, 0.25f),
        this.Variable("is_open", () => State.Data.IsOpen.Value, true),
        this.Variable("owner", () => State.Data.Owner.Value, "otto"),
        this.Variable("metal", () => nameof(Metal.Iron), Metal.Gold),
        this.Variable("lvl_at_first", () => State.Data.Level.Value, 3, AutoViewSyncMode.Once),
    ];

    protected override AutoViewEventBinding[] Events =>
    [
        this.Event("open", () => State.Data.Log.Add("opened")),
        this.Event("explain", () => State.Data.Log.Add("explained")),
        this.Event("take", (int count) => State.Data.Log.Add($"taken {count}")),
        this.EventInvoker("on_shake", shake => State.Data.Shake = shake),
    ];

    protected override void Activate()
    {
        // The base goes first, so the fault below strikes a view that is already activated.
        base.Activate();
        if (State.Data.Owner.Value == "nobody")
            throw new InvalidOperationException("A chest has an owner");
    }

    protected override void Render()
    {
        base.Render();
        Renders++;
    }
}

/// <summary>Writes down what happens to a binding.</summary>
[ViewAttribute("spy")]
sealed class Spy : Applicator, IAutoViewListener
{
    /// <summary>
    /// Shared by all spies, so it has to be emptied between tests; PlayedView does so when
    /// disposed.
    /// </summary>
    public static List<string> Log { get; } = [];

    public ViewVariableString Source { get; set; } = null!;

    public override void Setup(Engine.Reactive.Lifetime lifetime)
    {
        base.Setup(lifetime);
        Log.Add("set up");
    }

    public void Activate() => Log.Add($"activated with {Source.Value}");

    public void Deactivate() => Log.Add($"deactivated with {Source.Value}");

    public override void Apply() => Log.Add($"applied {Source.Value}");
}

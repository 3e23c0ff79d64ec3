namespace Game.UI.Flows.Tutorial;

/// <summary>The flow that teaches each step. Its runner registers it in its constructor.</summary>
public sealed class TutorialScripts
{
    readonly Dictionary<string, Script> scripts = [];

    /// <summary>For steps whose first action has no price.</summary>
    public static Func<bool> CostsNothing { get; } = static () => true;

    /// <summary>The step waits while it isn't paid. A mission pays for the lesson that follows it, but players who won it in an older version of the game may have got something else.</summary>
    public void Register<TFlow>(string tutorialKey, Func<string, TFlow> createFlow, Func<bool> isPaid) where TFlow : struct, IFlow =>
        scripts.Add(tutorialKey, new(context => context.InitiateFlow(createFlow(tutorialKey)), isPaid));

    /// <summary>Whether the player has what the step's first action costs.</summary>
    public bool IsPaid(string tutorialKey) => Find(tutorialKey).IsPaid();

    public Task ActiveFlow(FlowContext context, string tutorialKey) => Find(tutorialKey).Run(context);

    Script Find(string tutorialKey) => scripts.TryGetValue(tutorialKey, out var script)
        ? script
        : throw new ArgumentOutOfRangeException(nameof(tutorialKey), tutorialKey, "No flow teaches this step");

    readonly record struct Script(Func<FlowContext, Task> Run, Func<bool> IsPaid);
}

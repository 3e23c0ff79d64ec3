namespace Game.UI.Flows.Tutorial;

/// <summary>The flow that teaches each step. Its runner registers it in its constructor.</summary>
public sealed class TutorialScripts
{
    readonly Dictionary<string, Func<FlowContext, Task>> scripts = [];

    public void Register<TFlow>(string tutorialKey, Func<string, TFlow> createFlow) where TFlow : struct, IFlow =>
        scripts.Add(tutorialKey, context => context.InitiateFlow(createFlow(tutorialKey)));

    public Task ActiveFlow(FlowContext context, string tutorialKey) => scripts.TryGetValue(tutorialKey, out var script)
        ? script(context)
        : throw new ArgumentOutOfRangeException(nameof(tutorialKey), tutorialKey, "No flow teaches this step");
}

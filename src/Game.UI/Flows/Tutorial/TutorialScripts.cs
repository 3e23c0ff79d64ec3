namespace Game.UI.Flows.Tutorial;

/// The flow that teaches each step. Its runner registers it in its constructor; a step without one waits, neither shown nor completed.
public sealed class TutorialScripts
{
    readonly Dictionary<string, Func<FlowContext, Task>> scripts = [];

    public void Register<TFlow>(string tutorialKey, Func<string, TFlow> createFlow) where TFlow : struct, IFlow =>
        scripts.Add(tutorialKey, context => context.InitiateFlow(createFlow(tutorialKey)));

    public bool Has(string tutorialKey) => scripts.ContainsKey(tutorialKey);

    public Task ActiveFlow(FlowContext context, string tutorialKey) => scripts[tutorialKey](context);
}

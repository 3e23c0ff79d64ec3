using Game.UI.Scripts;

namespace Game.UI.CustomBindings;

/// <summary>Shows a tier on a row of stars: tier="{tier}".</summary>
[ViewAttribute("tier")]
public sealed class RatesValueApplicator : ComponentApplicator<RatesBar, ViewVariableInt>
{
    public override void Apply(RatesBar target, ViewVariableInt source) => target.Apply(source.Value);
}

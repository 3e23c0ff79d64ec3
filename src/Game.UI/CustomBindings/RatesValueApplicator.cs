using Game.UI.Scripts;

namespace Game.UI.CustomBindings;

/// Shows a tier on a row of stars: tier="{tier}".
[ViewAttribute("tier")]
public sealed class RatesValueApplicator : ComponentApplicator<RatesBar, ViewVariableInt>
{
    public override void Apply(RatesBar target, ViewVariableInt source) => target.Apply(source.Value);
}

namespace Game.UI.Views.Tutorials;

public interface ITutorialShootingTipState
{
    string TutorialKey { get; }

    bool Show { get; }

    bool ShowSecondary { get; }
}

public sealed class TutorialShootingTipView : AutoView<ITutorialShootingTipState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("tutorial_key", () => State.TutorialKey, "Tutorial_9_Shooting_Tip_Mission"),
        this.Variable("show", () => State.Show, true),
        this.Variable("show_secondary", () => State.ShowSecondary),
    ];
}

namespace Game.UI.Views.Tutorials;

public interface ITutorialPopupState
{
    string TutorialMessageKey { get; }

    bool WithTransition { get; }

    void Close();
}

public sealed class TutorialPopupView : AutoView<ITutorialPopupState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("tutorial_key", () => State.TutorialMessageKey, "Tutorial_9_Shooting_Tip_Mission"),
        this.Variable("with_transition", () => State.WithTransition),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("close", () => State.Close())];
}

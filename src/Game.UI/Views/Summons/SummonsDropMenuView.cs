using System.Numerics;
using Engine.Canvas;
using Game.UI.Widgets.Summons;

namespace Game.UI.Views.Summons;

public interface ISummonsDropMenuState
{
    IState ContentState { get; }

    IState ButtonState { get; }

    bool IsSingle { get; }
}

public sealed class SummonsDropMenuView : AutoView<ISummonsDropMenuState>, ICanvasUpdate
{
    const float SingleScale = 1.5f;

    // The point from which the cards come.
    [ViewPart] readonly Element deattractor;
    [ViewPart] readonly ViewPanel contentPanel;
    [ViewPart] readonly ViewPanel buttonPanel;

    protected override AutoViewVariableBinding[] Variables => [this.Variable("is_single", () => State.IsSingle)];

    protected override AutoViewEventBinding[] Events => [this.Event("hurry", () => Hurry(contentPanel))];

    public void Update(float seconds) => SummonDropMenuWidget.DeattractorPosition = deattractor.CanvasPosition;

    protected override void Activate()
    {
        base.Activate();
        contentPanel.Scale = new Vector2(State.IsSingle ? SingleScale : 1);
    }

    protected override void Render()
    {
        base.Render();
        contentPanel.Render(State.ContentState);
        buttonPanel.Render(State.ButtonState);
    }

    static void Hurry(Element element)
    {
        element.Get<SummonDropView>()?.Hurry();
        foreach (var child in element.Children)
            Hurry(child);
    }
}

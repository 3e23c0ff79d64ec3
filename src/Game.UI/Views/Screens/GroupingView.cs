namespace Game.UI.Views.Screens;

public interface IGroupingState
{
    string GroupingKey { get; }

    IState Content { get; }
}

/// <summary>The file is as high as the frame without content. The content adds its own height.</summary>
public sealed class GroupingView : AutoView<IGroupingState>
{
    [ViewPart] readonly ViewPanel content;

    protected override AutoViewVariableBinding[] Variables => [this.Variable("grouping_key", () => State.GroupingKey, "GROUPING_Default")];

    protected override void Render()
    {
        base.Render();
        content.Render(State.Content);
    }
}

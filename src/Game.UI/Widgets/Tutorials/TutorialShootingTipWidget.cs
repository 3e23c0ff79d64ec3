using Game.Domain.Tutorials;
using Game.UI.Views.Tutorials;

namespace Game.UI.Widgets.Tutorials;

/// <summary>What the running battle teaches, in a sentence over the street.</summary>
public sealed class TutorialShootingTipWidget : StatefulWidget;

sealed class TutorialShootingTipState : ViewState<TutorialShootingTipWidget>, ITutorialShootingTipState
{
    [Inject] readonly TutorialsModel tutorials;

    public override WidgetViewReference View => UiConstants.Views.Tutorials.TutorialShootingTip;

    public string TutorialKey => Tutorial?.Key ?? CoreConstants.Tutorials.SHOOTING_TIP;

    public bool Show => Tutorial != null;

    public bool ShowSecondary => Tutorial is { ShowSecondaryMessageInGameplay: true };

    // The first lesson is shown beside its hero.
    TutorialModel? Tutorial => tutorials.TryFind(
        static tutorial => tutorial is { IsToldInGameplay: true, Key: not CoreConstants.Tutorials.SHOOTING_TIP }, out var found) ? found : null;
}

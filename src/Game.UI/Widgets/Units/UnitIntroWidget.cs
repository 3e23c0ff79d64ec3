using Engine.Widgets.Routes;
using Game.UI.Views.Units;

namespace Game.UI.Widgets.Units;

/// <summary>Introduces a kind of enemy, while the camera shows one of them.</summary>
public sealed class UnitIntroWidget(string spawnKey) : StatefulWidget
{
    public string SpawnKey => spawnKey;

    public Action? OnClose { get; init; }
}

sealed class UnitIntroState : ViewState<UnitIntroWidget>, IUnitIntroState, ICloseable
{
    public override WidgetViewReference View => UiConstants.Views.Units.UnitIntro;

    public string SpawnKey => Widget.SpawnKey;

    public void Close() => Widget.OnClose?.Invoke();
}

/*
 * Links the aiming area of the screen to the ECS. Each touch callback of the view goes unchanged
 * to TouchInputSystem, and the crosshair is read back from HeroPointingSystem. The state keeps no
 * data of its own, so a read gives what the pointing system holds at that moment.
 */
using System.Numerics;
using Game.ECS.Systems.Aiming;
using Game.ECS.Systems.Input;
using Game.UI.Views.Hud;

namespace Game.UI.Widgets.Hud;

/// <summary>The free part of the screen, where the player points, holds and drags to aim.</summary>
public sealed class TouchZoneWidget : StatefulWidget;

sealed class TouchZoneState : ViewState<TouchZoneWidget>, ITouchZoneState
{
    [Inject] readonly TouchInputSystem touchInput;
    [Inject] readonly HeroPointingSystem pointing;

    public override WidgetViewReference View => UiConstants.Views.MainMenu.TouchZone;

    public bool IsCrosshairAtMouse => pointing.IsCrosshairAtMouse;

    public Vector2? PlaceOfAim => pointing.PlaceOfAim;

    public void OnTouchStart() => touchInput.OnTouchStart();

    public void OnTouchDrop() => touchInput.OnTouchDrop();

    public void OnTouchLost() => touchInput.OnTouchLost();

    public void OnTouchMove(Vector2 delta) => touchInput.OnTouchMove(delta);

    public void OnTouchDouble(Vector2 position) => touchInput.OnTouchDouble(position);

    /// <summary>
    /// A null position is passed on as well, so the input system has to cope with it.
    /// </summary>
    public void OnTouchHover(Vector2? position) => touchInput.OnTouchHover(position);
}

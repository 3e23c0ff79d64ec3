/*
 * Links the TouchZone script on this element to the state. Activate subscribes the state's
 * handlers and Deactivate removes the same set, so the two lists must stay in step. A drop passes
 * through the view first, because the mouse has to be moved afterwards.
 */
using System.Numerics;
using Game.UI.Scripts;

namespace Game.UI.Views.Hud;

public interface ITouchZoneState
{
    bool IsCrosshairAtMouse { get; }

    /// <summary>Where the mouse has to be to point at what the hero aims at, if it should.</summary>
    Vector2? PlaceOfAim { get; }

    void OnTouchStart();

    void OnTouchDrop();

    void OnTouchLost();

    void OnTouchMove(Vector2 delta);

    void OnTouchDouble(Vector2 position);

    void OnTouchHover(Vector2? position);
}

public sealed class TouchZoneView : AutoView<ITouchZoneState>
{
    TouchZone Zone => Element.Get<TouchZone>()!;

    protected override void Activate()
    {
        base.Activate();
        // The lambda reads State at every call, while the handlers below are bound to the state
        // object present now.
        Zone.IsCrosshairAtMouse = () => State.IsCrosshairAtMouse;
        Zone.OnTouchStart += State.OnTouchStart;
        Zone.OnTouchMove += State.OnTouchMove;
        Zone.OnTouchDrop += Drop;
        Zone.OnTouchLost += State.OnTouchLost;
        Zone.OnTouchDouble += State.OnTouchDouble;
        Zone.OnTouchHover += State.OnTouchHover;
    }

    protected override void Deactivate()
    {
        base.Deactivate();
        // Comes before the handlers are removed, so that whatever it raises still reaches the
        // state.
        Zone.Lose(); // or the heroes would go on aiming
        Zone.IsCrosshairAtMouse = null;
        // Removal matches target and method, so State must be the same object as in Activate.
        Zone.OnTouchStart -= State.OnTouchStart;
        Zone.OnTouchMove -= State.OnTouchMove;
        Zone.OnTouchDrop -= Drop;
        Zone.OnTouchLost -= State.OnTouchLost;
        Zone.OnTouchDouble -= State.OnTouchDouble;
        Zone.OnTouchHover -= State.OnTouchHover;
    }

    void Drop()
    {
        State.OnTouchDrop();
        // PlaceOfAim is read after the state has handled the drop.
        Zone.TakeMouseTo(State.PlaceOfAim);
    }
}

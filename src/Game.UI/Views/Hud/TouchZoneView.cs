using System.Numerics;
using Game.UI.Scripts;

namespace Game.UI.Views.Hud;

public interface ITouchZoneState
{
    void OnTouchStart();

    void OnTouchDrop();

    void OnTouchLost();

    void OnTouchMove(Vector2 delta);

    void OnTouchDouble(Vector2 position);
}

public sealed class TouchZoneView : AutoView<ITouchZoneState>
{
    TouchZone Zone => Element.Get<TouchZone>()!;

    protected override void Activate()
    {
        base.Activate();
        Zone.OnTouchStart += State.OnTouchStart;
        Zone.OnTouchMove += State.OnTouchMove;
        Zone.OnTouchDrop += State.OnTouchDrop;
        Zone.OnTouchLost += State.OnTouchLost;
        Zone.OnTouchDouble += State.OnTouchDouble;
    }

    protected override void Deactivate()
    {
        base.Deactivate();
        Zone.Lose(); // or the heroes would go on aiming
        Zone.OnTouchStart -= State.OnTouchStart;
        Zone.OnTouchMove -= State.OnTouchMove;
        Zone.OnTouchDrop -= State.OnTouchDrop;
        Zone.OnTouchLost -= State.OnTouchLost;
        Zone.OnTouchDouble -= State.OnTouchDouble;
    }
}

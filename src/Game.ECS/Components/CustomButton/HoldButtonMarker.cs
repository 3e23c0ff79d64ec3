namespace Game.ECS.Components.CustomButton;

/// A held button that repeats its action faster and faster.
public struct HoldButtonMarker
{
    public Action invokableAction;

    /// Seconds between the next two repetitions, and how much shorter each further wait is.
    public float cooldownAmount;
    public float cooldownStep;

    public float timer;
}

namespace Game.ECS.Components.CustomButton;

/// <summary>A held button that repeats its action faster and faster.</summary>
public struct HoldButtonMarker
{
    public Action invokableAction;

    /// <summary>Seconds between the next two repetitions, and how much shorter each further wait is.</summary>
    public float cooldownAmount;
    public float cooldownStep;

    public float timer;
}

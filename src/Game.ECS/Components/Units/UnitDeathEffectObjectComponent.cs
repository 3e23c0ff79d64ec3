namespace Game.ECS.Components.Units;

/// What of a unit appears and disappears when it dies.
public struct UnitDeathEffectObjectComponent
{
    /// Name of the sound of an ordinary death.
    public string? onNonCriticalDeath;

    public SceneObject? enableOnDeath;
    public SceneObject? disableOnDeath;
    public SceneObject? enableOnCriticalDeath;
    public SceneObject? disableOnCriticalDeath;
    public bool delayedEffect;
}

/// Units are used again, so each life begins as the first one did.
public sealed class UnitDeathEffectObjectProvider : Provider<UnitDeathEffectObjectComponent>
{
    protected override void OnInitialised()
    {
        Show(Value.disableOnCriticalDeath, true);
        Show(Value.enableOnCriticalDeath, false);
        Show(Value.enableOnDeath, false);
        Show(Value.disableOnDeath, true);
    }

    static void Show(SceneObject? part, bool isShown)
    {
        if (part != null)
            part.Active = isShown;
    }
}

namespace Game.ECS.Components.Units;

/// <summary>What of a unit appears and disappears when it dies.</summary>
public struct UnitDeathEffectObjectComponent
{
    /// <summary>Name of the sound of an ordinary death.</summary>
    public string? onNonCriticalDeath;

    public SceneObject? enableOnDeath;
    public SceneObject? disableOnDeath;
    public SceneObject? enableOnCriticalDeath;
    public SceneObject? disableOnCriticalDeath;
    public bool delayedEffect;

    public readonly void Show(bool isDead, bool isCritical, bool hidesBody = true)
    {
        disableOnCriticalDeath?.Active = !isCritical;
        enableOnCriticalDeath?.Active = isCritical;
        enableOnDeath?.Active = isDead;
        disableOnDeath?.Active = !(isDead && hidesBody);
    }
}

/// <summary>Units are used again, so each life begins as the first one did.</summary>
public sealed class UnitDeathEffectObjectProvider : Provider<UnitDeathEffectObjectComponent>
{
    protected override void OnInitialised() => Value.Show(isDead: false, isCritical: false);
}

namespace Game.ECS.Systems.Units;

/// Decides when and where the next enemy comes.
public sealed class UnitsGeneratingSystem : SystemBase
{
    public override void OnAwake() { }

    public override void OnUpdate(float deltaTime) { }

    /// One enemy calls another, which appears where the first one stands and shares its spot.
    public void ConjureUnit(string unitKey, Entity sourceEntity) { }
}

namespace Game.ECS.Components.Common;

/// A part that leans into turns: a helicopter, a drone.
public struct TiltingRootComponent
{
    public Vector3 tilting;
    public Vector3 previousForward;
    public Vector3 initialLocalPos;
    public Transform root;
}

public sealed class TiltingRootProvider : Provider<TiltingRootComponent>
{
    protected override void OnAwake() => Value.initialLocalPos = Value.root.LocalPosition;

    protected override void OnInitialised() => Value.previousForward = Transform.Forward;
}

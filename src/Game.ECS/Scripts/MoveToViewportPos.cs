using Engine.Cameras;
using Engine.Canvas.Sequences;
using Engine.Hosting;

namespace Game.ECS.Scripts;

/// <summary>Glides to a place in the picture of a camera. Only the box of a <see cref="Systems.Summons.SummonPreviewSystem"/> does.</summary>
public sealed class MoveToViewportPos : Component, IFrameUpdate
{
    Vector3 start;
    Vector3 goal;
    float passed = float.PositiveInfinity;

    /// <summary>The game's own one, unless another one is set.</summary>
    public Camera? ViewCamera { get; set; }

    /// <summary>From (0, 0) at the lower left to (1, 1) at the upper right.</summary>
    public Vector2 ViewportPos { get; set; } = new(0.5f);

    /// <summary>In seconds.</summary>
    public float Duration { get; set; } = 0.5f;

    public void Move()
    {
        ViewCamera ??= Camera.FindMain(Object.Tree!);
        if (ViewCamera == null)
            return;
        var depth = MathF.Abs(ViewCamera.Transform.Position.Z - Transform.Position.Z);
        (start, goal, passed) = (Transform.Position, ViewCamera.ViewportToWorld(new Vector3(ViewportPos, depth), PortraitColumn.Size), 0);
    }

    public void OnUpdate(float deltaTime)
    {
        if (passed >= Duration)
            return;
        passed += deltaTime;
        Transform.Position = Vector3.Lerp(start, goal, Ease.InOut.At(MathF.Min(1, passed / Duration)));
    }
}

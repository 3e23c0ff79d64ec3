namespace Engine.Cameras;

/// <summary>From where, in which direction and how widely a camera sees the world.</summary>
public readonly record struct CameraView(Vector3 Position, Quaternion Rotation, float FieldOfView, float Near)
{
    /// <summary>A view on the way from one to another.</summary>
    public static CameraView Between(in CameraView from, in CameraView to, float part) => new(
        Vector3.Lerp(from.Position, to.Position, part),
        Quaternion.Slerp(from.Rotation, to.Rotation, part),
        float.Lerp(from.FieldOfView, to.FieldOfView, part),
        float.Lerp(from.Near, to.Near, part));
}

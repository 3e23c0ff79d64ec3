namespace Engine.Ecs;

/// <summary>A system that runs late in the frame, after the interface: cameras, and views that follow the world.</summary>
public interface ILateSystem : ISystem;

/*
 * Carries the engine's camera brain on an entity, supplied by a provider.
 */
using Engine.Cameras;

namespace Game.ECS.Components.Camera;

public struct CameraBrainComponent
{
    public CameraBrain brain;
}

public sealed class CameraBrainProvider : Provider<CameraBrainComponent>;

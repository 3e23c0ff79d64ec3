/*
 * Carries the transform of an entity's visual root, supplied by a provider.
 */
namespace Game.ECS.Components.Common;

public struct VisualRootComponent
{
    public Transform root;
}

public sealed class VisualRootProvider : Provider<VisualRootComponent>;

/*
 * Links an entity to its animator: one already assigned is kept, otherwise the object's children
 * are searched.
 */
using Engine.Animation;

namespace Game.ECS.Components.Common;

public struct AnimatorComponent
{
    public Animator animator;
}

public sealed class AnimatorProvider : Provider<AnimatorComponent>
{
    protected override void OnInitialised() => Value.animator ??= Object.GetInChildren<Animator>()!;
}

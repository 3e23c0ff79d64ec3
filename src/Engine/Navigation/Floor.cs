using Engine.Physics;
using Engine.Scenes;

namespace Engine.Navigation;

/// <summary>Raised ground: whoever walks over the collider beside it stands on top, however high that is.</summary>
/// <remarks>Nothing keeps walkers from stepping off its edge or onto it, so a high one needs walls, and a sloping one as its way up.</remarks>
public sealed class Floor : Component
{
    internal RoundedBox Body => Object.Get<Collider>()?.Body ?? throw new InvalidOperationException($"The floor '{Object}' has no {nameof(Collider)}");
}

using Engine.Reactive;

namespace Game.ECS.DynamicData;

public sealed class ScreenEffectUiDynamicData(Lifetime lifetime) : IOneShotDynamicData
{
    /// The address of its view.
    public Atom<string> Prefab { get; } = new("", lifetime);

    /// In units of the canvas, from its lower left corner.
    public Vector2 ScreenPosition { get; set; }

    public bool IsPlayed { get; set; }
}

using Engine.Reactive;

namespace Game.ECS.DynamicData;

public sealed class ScreenEffectUiDynamicData(Lifetime lifetime) : IOneShotDynamicData
{
    /// <summary>The address of its view.</summary>
    public Atom<string> Prefab { get; } = new("", lifetime);

    /// <summary>In units of the canvas, from its lower left corner.</summary>
    public Vector2 ScreenPosition { get; set; }

    public bool IsPlayed { get; set; }
}

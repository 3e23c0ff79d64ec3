using Engine.Scenes;

namespace Engine.Effects;

/// <summary>Something that is drawn as flat quads which turn to the camera. All of them are sorted and drawn together.</summary>
public abstract class Effect : Component
{
    internal abstract void AddTo(QuadBatch batch);
}

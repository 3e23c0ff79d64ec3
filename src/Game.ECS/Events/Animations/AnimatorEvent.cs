namespace Game.ECS.Events.Animations;

/// <summary>A figure's move has come to one of its events, such as "OnEject". The entity is that of the figure's own object: for a hero, the body skin.</summary>
public readonly record struct AnimatorEvent(string AnimationKey, Entity AnimatorEntity);

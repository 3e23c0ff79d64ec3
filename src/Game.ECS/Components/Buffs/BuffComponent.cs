using Game.Domain.Buffs;

namespace Game.ECS.Components.Buffs;

/// A buff has an entity of its own.
public struct BuffComponent
{
    public AliveBuffModel model;
    public Entity selfEntity;
    public Entity targetEntity;
    public Entity casterId;

    /// The seconds that each stack has left.
    public List<float> durations;
}

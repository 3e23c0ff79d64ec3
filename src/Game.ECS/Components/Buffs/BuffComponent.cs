using Game.Domain.Buffs;

namespace Game.ECS.Components.Buffs;

/// <summary>A buff has an entity of its own.</summary>
public struct BuffComponent
{
    public AliveBuffModel model;
    public Entity selfEntity;
    public Entity targetEntity;
    public Entity casterId;

    /// <summary>The seconds that each stack has left.</summary>
    public List<float> durations;
}

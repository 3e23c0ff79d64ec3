using Engine.Figures;

namespace Game.ECS.Scripts;

/// <summary>Marks a mission's place on the hub's map, and how far the player has come with it.</summary>
public sealed class MissionPlate : Component
{
    public SceneObject toCome;
    public SceneObject next;
    public SceneObject won;

    /// <summary>The sign of a captain, until the mission is won.</summary>
    public SceneObject? captain;

    /// <summary>What plays when the hero arrives, and when the mission is done with.</summary>
    public SceneObject arrival;
    public SceneObject victory;

    public Transform number;
    public Scenery tens;
    public Scenery ones;
    public FigureRecipe[] digits = [];

    MissionProgress progress;

    public MissionProgress Progress
    {
        get => progress;
        set
        {
            if (progress == value)
                return;
            toCome.Active = value == MissionProgress.ToCome;
            next.Active = value is MissionProgress.Next or MissionProgress.Met;
            won.Active = value == MissionProgress.Won;
            captain?.Active = !won.Active;

            // These play only for a change, not for the state in which the map opens.
            arrival.Active = (progress, value) == (MissionProgress.Next, MissionProgress.Met);
            victory.Active = won.Active && progress != MissionProgress.ToCome;
            progress = value;
        }
    }

    /// <summary>The number lies on the outer side of the road's bend, where the hero doesn't stand before it.</summary>
    public void SetNumber(int value)
    {
        if (Transform.Position.X < 0)
            number.LocalPosition *= new Vector3(-1, 1, 1);
        ones.Recipe = digits[value % 10];
        if (value < 10)
            return;
        tens.Recipe = digits[value / 10 % 10];
        ones.Transform.LocalPosition = tens.Transform.LocalPosition * new Vector3(-1, 1, 1);
    }
}

public enum MissionProgress
{
    ToCome,

    /// <summary>The hero is on the way there.</summary>
    Next,

    /// <summary>The hero fights there, and the player can begin it.</summary>
    Met,
    Won,
}

using Engine.Figures;

namespace Game.ECS.Scripts;

/// Marks a mission's place on the hub's map, and how far the player has come with it.
public sealed class MissionPlate : Component
{
    public SceneObject toCome;
    public SceneObject next;
    public SceneObject won;

    /// Plays when the player sees the victory.
    public SceneObject flourish;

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
            flourish.Active = (progress, value) == (MissionProgress.Next, MissionProgress.Won);
            progress = value;
            toCome.Active = value == MissionProgress.ToCome;
            next.Active = value == MissionProgress.Next;
            won.Active = value == MissionProgress.Won;
        }
    }

    public void SetNumber(int number)
    {
        ones.Recipe = digits[number % 10];
        if (number < 10)
            return;
        tens.Recipe = digits[number / 10 % 10];
        ones.Transform.LocalPosition = tens.Transform.LocalPosition * new Vector3(-1, 1, 1);
    }
}

public enum MissionProgress
{
    ToCome,
    Next,
    Won,
}

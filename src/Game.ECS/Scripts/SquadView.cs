namespace Game.ECS.Scripts;

/// Puts a hero's camera where it shows the whole squad, whoever in the row carries it.
public sealed class SquadView : Component
{
    /// Seen from the middle of the row.
    public Vector3 place;

    /// How far the camera leans to its own hero, from 0 to 1.
    public float sway;

    protected override void OnEnable()
    {
        var hero = Object.Parent!.Transform.Position;
        Transform.Position = new Vector3(hero.X * sway, hero.Y, hero.Z) + place;
    }
}

using Engine.Drawing;
using Engine.Figures;
using Game.Domain.Units;
using Game.ECS.Components.Units;
using Game.ECS.Scripts;

namespace Game.ECS.Systems.Units;

/// <summary>Shows living bosses: one in front, and the neighbours in the dark behind. They change places when the player turns to another one.</summary>
public sealed class RaidBossStageSystem : SystemBase
{
    const float MoveRate = 9;

    // The size of a boss on the stage. The wings or the rotor of a wide one may reach out of the picture.
    const float Height = 2;
    const float ShareOfWidth = 0.48f;

    // Out of sight, until its size is known.
    static readonly Vector3 Wings = new(0, -1000, 0);

    static readonly Colour Dark = new(78, 66, 108);

    [Inject] readonly UnitsModel units;
    [Inject] readonly PrefabCache prefabs;
    [Inject] readonly ComponentStore<RaidBossStageComponent> stages;

    readonly List<Actor> actors = [];
    Filter stageOwners;
    object? audience;

    /// <summary>The camera of the stage, or null while the scene with the stages is not loaded.</summary>
    public Engine.Cameras.Camera? Camera => stageOwners.IsEmpty ? null : Stage.camera;

    ref RaidBossStageComponent Stage => ref stages.Get(stageOwners.First());

    public override void OnAwake() => stageOwners = World.Filter.With<RaidBossStageComponent>().Build();

    public override void Dispose() => Clear();

    /// <summary>Shows bosses by their keys. A neighbour that is the same boss as another one is left out.</summary>
    public void Show(object viewer, string front, string left, string right)
    {
        if (stageOwners.IsEmpty)
            return;
        audience = viewer;
        Stage.stage.Active = Stage.camera.Enabled = true;
        for (var i = actors.Count - 1; i >= 0; i--)
            if (actors[i].Key != front && actors[i].Key != left && actors[i].Key != right)
                Remove(i);
        Place(front, Stage.front, isInFront: true);
        if (right != front)
            Place(right, Stage.right, isInFront: false);
        if (left != front && left != right)
            Place(left, Stage.left, isInFront: false);
    }

    /// <summary>Ends the show, unless another screen uses the stage by now.</summary>
    public void Leave(object viewer)
    {
        if (audience != viewer)
            return;
        Clear();
        if (!stageOwners.IsEmpty)
            Stage.stage.Active = Stage.camera.Enabled = false;
    }

    public override void OnUpdate(float deltaTime)
    {
        foreach (var actor in actors)
            actor.Move(Smoothing.ShareAtRate(MoveRate, deltaTime));
    }

    void Place(string key, Transform place, bool isInFront)
    {
        var actor = actors.Find(actor => actor.Key == key);
        if (actor == null)
            actors.Add(actor = new Actor(key, Make(units.Get(key))));
        (actor.Place, actor.Tint) = (place, isInFront ? Colour.White : Dark);
    }

    SceneObject Make(UnitModel boss)
    {
        var made = prefabs.Get(boss.Prefab).Instantiate(Stage.stage);
        Riders.Seat(made, boss, units, prefabs);
        return made;
    }

    void Clear()
    {
        while (actors.Count > 0)
            Remove(actors.Count - 1);
        audience = null;
    }

    void Remove(int index)
    {
        if (!actors[index].Made.IsDestroyed) // else it went with its scene
            actors[index].Made.Destroy();
        actors.RemoveAt(index);
    }

    sealed class Actor
    {
        readonly Figure[] figures;
        Vector3 middle;
        float scale;

        public Actor(string key, SceneObject made)
        {
            (Key, Made, figures) = (key, made, [.. made.AllInChildren<Figure>()]);
            made.Get<UnitConfig>()?.soundObject?.Active = false;
            made.SetLayerOfAll(GameLayers.Preview);
            made.Transform.Position = Wings;
        }

        public string Key { get; }

        public SceneObject Made { get; }

        public Transform Place { get; set; } = null!;

        public Colour Tint { get; set; }

        public void Move(float share)
        {
            if (Made.IsDestroyed)
                return;
            if (scale == 0)
            {
                if (!TryMeasure())
                    return;
                share = 1;
            }
            var body = Made.Transform;
            body.LocalScale = Vector3.Lerp(body.LocalScale, Place.LocalScale * scale, share);
            body.Rotation = Quaternion.Slerp(body.Rotation, Place.Rotation, share);
            var feet = Place.Position - Vector3.Transform(middle * Place.LocalScale * scale, Place.Rotation);
            body.Position = Vector3.Lerp(body.Position, feet, share);
            foreach (var figure in figures)
                figure.Tint = Colour.Lerp(figure.Tint, Tint, share);
        }

        // All are about equally large here, whatever they are in the street.
        bool TryMeasure()
        {
            if (figures.Length == 0 || !figures[0].TryGetMeshes(out var mesh, out _))
                return false;
            var bodyScale = Vector3.TransformNormal(Vector3.UnitY, figures[0].Place).Length();
            var size = (mesh.Max - mesh.Min) * bodyScale;
            (middle, scale) = ((mesh.Max + mesh.Min) / 2 * bodyScale, Height / MathF.Max(size.Y, ShareOfWidth * MathF.Max(size.X, size.Z)));
            return true;
        }
    }
}

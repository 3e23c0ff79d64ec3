/*
 * Draws a pooled sector for each living unit with a field of view and lets it fade when the unit
 * leaves that set. The processor makes a Cone per unit; OnUpdate then places and paints its sector
 * each frame, but casts the rays for it only on its turn. Leave hands the sector of a departing
 * unit to the fading list, where Fade paints it until it goes back to the pool. Process must run
 * before the loop, which expects a cone for each entity.
 */
using Engine.Drawing;
using Engine.Effects;
using Engine.Physics;
using Game.Domain;
using Game.ECS.Components.Common;
using Game.ECS.Components.Units;
using Velmora.Pools;

namespace Game.ECS.Systems.Patrol;

/// <summary>Shows on the ground what each sentry sees. The sector fills until the sentry can see, and once more, in red, during a search.</summary>
public sealed class UnitFieldOfViewVisualSystem : SystemBase
{
    const float Height = 0.07f;

    // As a share of the radius in a second.
    const float WaveSpeed = 0.3f;

    // Each frame updates a third of the sectors with the obstacles in them.
    const int Turns = 3;

    // In seconds.
    const float AlarmFade = 0.9f;
    const float QuietFade = 0.3f;

    static readonly Look Blind = new(new(40, 170, 235, 110), new(40, 170, 235, 30), new(200, 240, 255, 130));
    static readonly Look Calm = new(new(20, 165, 235, 165), new(20, 165, 235, 165), new(190, 240, 255, 240));
    static readonly Look Searching = new(new(255, 50, 20, 210), new(255, 190, 20, 165), new(255, 235, 120, 255));
    static readonly Look Alarmed = new(new(255, 30, 20, 230), new(255, 30, 20, 230), new(255, 150, 120, 255));

    [Inject] readonly PrefabCache prefabs;
    [Inject] readonly PhysicsWorld physics;
    [Inject] readonly ComponentStore<UnitFieldOfViewComponent> fieldsOfView;
    [Inject] readonly ComponentStore<UnitStates.Patrol.SearchEnemy> searches;
    [Inject] readonly ComponentStore<TransformComponent> transforms;
    [Inject] readonly ComponentStore<UnitDeadMarker> dead;
    [Inject] readonly ComponentStore<Cone> cones;

    // The sectors of sentries who have fallen or joined the fight.
    readonly List<(Sector Sector, Look Look, float Left, float Length)> fading = [];

    StateProcessor<Cone> processor;
    float time;
    int turn;

    public override void OnAwake()
    {
        time = 0;
        var prefab = prefabs.Get(CoreConstants.Prefabs.FIELD_OF_VIEW);
        processor = new(
            World.Filter.With<UnitComponent>().With<UnitFieldOfViewComponent>().Without<UnitDeadMarker>().Build(),
            unit => new Cone(unit, GameObjectPool.Instantiate(prefab, Vector3.Zero, Quaternion.Identity).Get<Sector>()!),
            Leave);
    }

    public override void OnUpdate(float deltaTime)
    {
        processor.Process();
        time += deltaTime;
        turn = (turn + 1) % Turns;
        for (var i = 0; i < processor.Entities.Count; i++)
        {
            var unit = processor.Entities[i];
            var sector = cones.Get(unit).Sector;
            ref readonly var view = ref fieldsOfView.Get(unit);
            Show(unit, sector, view);
            // With seven sectors, turn 1 measures numbers 1 and 4, turn 2 numbers 2 and 5, turn 0
            // numbers 0, 3 and 6. The others keep their last reaches.
            if (i % Turns == turn)
                Measure(sector, view);
        }
        // Backwards, because Fade may remove the entry at its index.
        for (var i = fading.Count - 1; i >= 0; i--)
            Fade(i, deltaTime);
    }

    public override void Dispose()
    {
        processor.Dispose();
        foreach (var (sector, _, _, _) in fading)
            GameObjectPool.Destroy(sector.Object);
        fading.Clear();
    }

    void Show(Entity unit, Sector sector, in UnitFieldOfViewComponent view)
    {
        var body = transforms.Get(unit).transform;
        sector.Transform.Place(body.Position + Vector3.UnitY * Height, body.Forward.Flat().ToRotation());
        (sector.Radius, sector.Angle) = (view.radius, view.angle);
        // A search takes precedence over blindness. Both fill as their timers run down: with 2 s
        // of 8 left the share is 1 - 2 / 8 = 0.75.
        if (searches.TryGet(unit, out var search))
            Paint(sector, Searching, 1 - search.durationTimer / search.duration);
        else if (view.delayBeforeCheck > 0)
            Paint(sector, Blind, 1 - view.delayBeforeCheck / UnitFieldOfViewComponent.BlindTime);
        else
            Paint(sector, Calm, 1);
        // The waves share one clock, so they move in step; a sentry that can't see yet has none,
        // even in a search.
        sector.Wave = view.delayBeforeCheck > 0 ? 0 : time * WaveSpeed;
    }

    void Measure(Sector sector, in UnitFieldOfViewComponent view)
    {
        var eyes = view.pointOfView.Position;
        // There is one border more than there are slices, so Reaches needs Slices + 1 places. A
        // ray that hits nothing reaches the full radius.
        for (var border = 0; border <= Sector.Slices; border++)
            sector.Reaches[border] = physics.Raycast(eyes, sector.DirectionOf(border), view.radius, view.blockingMask, out var hit) ? hit.Distance : view.radius;
    }

    void Leave(Cone cone)
    {
        // A unit that still lives has only lost its field of view, and its sector fades in red;
        // that of a dead or removed one fades in the calm colours, three times as fast.
        var isAlarmed = World.IsLive(cone.Unit) && !dead.Has(cone.Unit);
        var length = isAlarmed ? AlarmFade : QuietFade;
        fading.Add((cone.Sector, isAlarmed ? Alarmed : Calm, length, length));
    }

    void Fade(int index, float deltaTime)
    {
        var (sector, look, left, length) = fading[index];
        if ((left -= deltaTime) > 0)
        {
            // Starts from the kept look each frame, so the fade is even: with 0.45 s of 0.9 left,
            // an alpha of 230 becomes 115.
            Paint(sector, look.Faded(left / length), 1);
            fading[index] = (sector, look, left, length);
            return;
        }
        GameObjectPool.Destroy(sector.Object);
        fading.RemoveAt(index);
    }

    static void Paint(Sector sector, in Look look, float filled) =>
        (sector.Colour, sector.EmptyColour, sector.RimColour, sector.Filled) = (look.Filled, look.Empty, look.Rim, filled);

    readonly record struct Cone(Entity Unit, Sector Sector);

    readonly record struct Look(Colour Filled, Colour Empty, Colour Rim)
    {
        public Look Faded(float share) => new(Fade(Filled, share), Fade(Empty, share), Fade(Rim, share));

        static Colour Fade(Colour colour, float share) => colour with { A = (byte)(colour.A * share) };
    }
}

using Game.Domain.Locations;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Navigation;
using Game.ECS.Components.Units;
using Game.ECS.Systems.Aiming;

namespace Game.ECS.Systems.UnitBehaviour;

/// <summary>No enemy can wait out of reach: a unit that the player's hero can't hit where it stands comes nearer, until the hero can.
/// Units that were surprised on their rounds stay where they are, or where they fled to.</summary>
public sealed class UnitStepOutSystem : SystemBase
{
    const float LookInterval = 0.25f;
    const float LongestHiding = 5;
    const float Stride = 2;

    // Metres to the side for each metre ahead. No hero turns farther.
    const float WidestAim = 0.65f;

    [Inject] readonly ComponentStore<UnitComponent> units;
    [Inject] readonly ComponentStore<HeroComponent> heroes;
    [Inject] readonly ComponentStore<Hiding> hidings;
    [Inject] readonly ComponentStore<UnitSteppedOutMarker> steppedOut;
    [Inject] readonly ComponentStore<NavMeshAgentComponent> agents;
    [Inject] readonly LinesOfFire lines;
    [Inject] readonly LocationsModel locations;

    Filter fighting;
    Filter selectedHeroes;
    float sinceLook;

    public override void OnAwake()
    {
        fighting = World.Filter.With<UnitComponent>().With<UnitStates.Combat>().With<UnitAllowFiringMarker>()
            .Without<UnitChildMarker>().Without<UnitKamikazeMarker>().Build();
        selectedHeroes = World.Filter.With<HeroComponent>().With<HeroSelectedMarker>().Without<HeroDeadMarker>().Build();
        sinceLook = 0;
    }

    public override void OnUpdate(float deltaTime)
    {
        if (locations.Current!.BeginsUnnoticed || (sinceLook += deltaTime) < LookInterval)
            return;
        if (!selectedHeroes.IsEmpty)
            foreach (var entity in fighting)
                Watch(ref units.Get(entity), selectedHeroes.First());
        sinceLook = 0;
    }

    void Watch(ref UnitComponent unit, Entity hero)
    {
        ref var hiding = ref hidings.Add(unit.selfEntity);
        var way = (heroes.Get(hero).position - unit.position).Flat();
        if (MathF.Abs(way.X) < -way.Z * WidestAim && lines.CanHit(hero, unit.selfEntity))
            hiding = default;
        else if ((hiding.time += sinceLook) > LongestHiding)
            StepOut(ref unit, ref hiding, way);
    }

    // Each try goes farther than the last, so that no wall is thick enough to keep it.
    void StepOut(ref UnitComponent unit, ref Hiding hiding, Vector3 way)
    {
        hiding.time = LongestHiding / 2;
        var goal = unit.position + way * MathF.Min(++hiding.tries * Stride / way.Length(), 0.5f);
        if (agents.TryGet(unit.selfEntity, out var walker))
            goal = walker.agent.FindGround(goal);
        steppedOut.Add(unit.selfEntity);
        unit.stateMachine.StartMove(goal);
    }

    struct Hiding
    {
        public float time;
        public int tries;
    }
}

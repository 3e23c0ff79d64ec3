/*
 * Takes the map's hero from Spawn to Travel, then round through Fight and Victory back to Travel.
 * Every step but StartSpawn first asks Expect for the state it leaves, and makes no transition if
 * the answer is false. The static states are shared keys, while the data of a state is handed over
 * with each transition.
 */
using Engine.Hosting;
using Machine = Velmora.Ecs.StateMachine<Game.ECS.Components.MapHeroes.MapHeroComponent>;

namespace Game.ECS.Components.MapHeroes;

/// <summary>The only transitions between the states of the map's hero.</summary>
public static class MapHeroFsm
{
    public static readonly FsmState<MapHeroStates.Spawn> Spawn = new();
    public static readonly FsmState<MapHeroStates.Travel> Travel = new();
    public static readonly FsmState<MapHeroStates.Victory> Victory = new();
    public static readonly FsmState<MapHeroStates.Fight> Fight = new();

    public static void StartSpawn(this ref Machine machine) => machine.GoToWithLog(Spawn, new() { duration = 0.5f });

    public static void SpawnDone(this ref Machine machine)
    {
        if (machine.Expect(Spawn))
            machine.GoToWithLog(Travel);
    }

    public static void StartFight(this ref Machine machine, Entity targetSpawnerEntity)
    {
        if (machine.Expect(Travel))
            machine.GoToWithLog(Fight, new() { targetSpawnerEntity = targetSpawnerEntity });
    }

    /// <summary>
    /// Goes through GoTo directly, so no line is logged here. The effect delay and the stay both
    /// begin at 0.1 seconds.
    /// </summary>
    public static void FightDone(this ref Machine machine)
    {
        if (machine.Expect(Fight))
            machine.GoTo(Victory, new() { effectDelay = 0.1f, duration = 0.1f });
    }

    public static void VictoryDone(this ref Machine machine)
    {
        // Travel begins with default data, so no target is carried over from the fight.
        if (machine.Expect(Victory))
            machine.GoToWithLog(Travel);
    }

    static void GoToWithLog<T>(this ref Machine machine, FsmState<T> state, T data = default) where T : struct
    {
        Log.Info($"[Map hero FSM] {machine.Owner.Index} go to {state.Name}");
        machine.GoTo(state, data);
    }
}

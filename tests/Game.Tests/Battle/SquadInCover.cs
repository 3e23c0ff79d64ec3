/*
 * Gives derived tests a street emptied of enemies, and short ways to act on a hero and read him
 * back. Hit publishes a damage request and plays the frame that serves it, while Switch and Boost
 * take effect without playing a frame. Heard plays one more frame and counts the events current in
 * it, so it is called right after the act.
 */
using System.Numerics;
using Engine.Ecs;
using Game.Domain.Boosts;
using Game.Domain.Heroes;
using Game.ECS.Components.Heroes;
using Game.ECS.Requests.Heroes;
using Velmora.GameProperties;
using Xunit;

namespace Game.Tests.Battle;

/// The squad behind its barricades in an empty street: only what a test does befalls it.
public abstract class SquadInCover : IDisposable
{
    private protected QuietStreet Street { get; } = new();

    protected WholeGame Game => Street.Game;

    protected Entity Played => Street.All<HeroSelectedMarker>().Single();

    /// <summary>
    /// The first hero who isn't the selected one, looked up anew at each use; if the selection
    /// changes, Friend may change too.
    /// </summary>
    protected Entity Friend => Street.Heroes.First(hero => hero != Played);

    public void Dispose()
    {
        // Errors are checked after the street is torn down, so those raised by the teardown count
        // as well.
        Street.Dispose();
        Assert.Empty(Game.Errors);
        GC.SuppressFinalize(this);
    }

    protected HeroModel ModelOf(Entity hero) => Street.Get<HeroComponent>(hero).model;

    protected string StateOf(Entity hero) => Street.Get<HeroComponent>(hero).stateMachine.CurrentState!.Name;

    protected void Switch(BoolGamePropertyName name, bool value) => Game.Execute(new SetBoolGamePropertyCommand(name, value));

    protected void Boost(Entity hero, HeroParameter parameter, double amount) =>
        ModelOf(hero).Boosts.RegisterAdditiveValue(ModelOf(hero).Lifetime, parameter, amount, BoostInfos.Initial);

    protected void Hit(Entity hero, double damage, bool throughCover = true, Entity dealer = default) =>
        Street.Publish(new HeroDamageRequest(hero, dealer, Entity.Invalid, damage, damage, Vector3.Zero, throughCover));

    /// How many such events there are in the next frame.
    protected int Heard<T>() where T : struct
    {
        Game.RunFrames(1);
        return Game.World.Events<T>().Current.Length;
    }
}

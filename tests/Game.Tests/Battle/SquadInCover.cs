using System.Numerics;
using Engine.Ecs;
using Game.Domain;
using Game.Domain.Boosts;
using Game.Domain.Heroes;
using Game.ECS.Components.Heroes;
using Game.ECS.Requests.Heroes;
using Velmora.GameProperties;
using Xunit;

namespace Game.Tests.Battle;

/// The first mission with all guns silent and the friends in cover: only what a test does befalls the squad.
public abstract class SquadInCover : IDisposable
{
    protected SquadInCover()
    {
        Switch(GameProperties.Booleans.DisableShooting, true);
        Switch(GameProperties.Booleans.BotsAutoAim, false);
        Game.Run(0.5f);
    }

    protected WholeGame Game { get; } = new();

    protected Filter Squad => Game.World.Filter.With<HeroComponent>().Build();

    protected Entity Played => Game.World.Filter.With<HeroSelectedMarker>().Build().First();

    protected Entity Friend => Squad[0] == Played ? Squad[1] : Squad[0];

    public void Dispose()
    {
        Game.Dispose();
        Assert.Empty(Game.Errors);
        GC.SuppressFinalize(this);
    }

    protected ref T Of<T>(Entity entity) where T : struct => ref Game.World.Store<T>().Get(entity);

    protected bool Has<T>(Entity entity) where T : struct => Game.World.Store<T>().Has(entity);

    protected HeroModel ModelOf(Entity hero) => Of<HeroComponent>(hero).model;

    protected string StateOf(Entity hero) => Of<HeroComponent>(hero).stateMachine.CurrentState!.Name;

    protected void Switch(BoolGamePropertyName name, bool value) => Game.Execute(new SetBoolGamePropertyCommand(name, value));

    protected void Boost(Entity hero, HeroParameter parameter, double amount) =>
        ModelOf(hero).Boosts.RegisterAdditiveValue(ModelOf(hero).Lifetime, parameter, amount, BoostInfos.Initial);

    /// Publishes a request and plays the frame that serves it.
    protected void Ask<T>(T request) where T : struct
    {
        Game.World.Requests<T>().Publish(request);
        Game.RunFrames(1);
    }

    protected void Hit(Entity hero, double damage, bool throughCover = true, Entity dealer = default) =>
        Ask(new HeroDamageRequest(hero, dealer, Entity.Invalid, damage, damage, Vector3.Zero, throughCover));

    /// How many such events there are in the next frame.
    protected int Heard<T>() where T : struct
    {
        Game.RunFrames(1);
        return Game.World.Events<T>().Current.Length;
    }
}

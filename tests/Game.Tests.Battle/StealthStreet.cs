using System.Numerics;
using Engine.Cameras;
using Engine.Ecs;
using Engine.Physics;
using Engine.Scenes;
using Game.Domain.Definitions;
using Game.Domain.MainMenu;
using Game.ECS.Components.Camera;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Input;
using Game.ECS.Components.Units;
using Game.ECS.Requests.Weapons;

namespace Game.Tests.Battle;

/// <summary>The quiet street as another kind of battle: a stealth mission or a puzzle.</summary>
public class StealthStreet : QuietStreet
{
    const string Mission = "Mission_1_1";

    readonly Collider[] touched = new Collider[8];

    /// <summary>Whether the battle is in the player's hands: nothing is slowed, hidden or blocked, and the hero's own camera shows it.</summary>
    protected bool IsPlayable =>
        Game.Host.Clock.TimeScale == 1 && Game.Get<MainMenuStateModel>().HudIsVisible && !Has<InputBlockedMarker>(Played) && IsSeenByHero;

    protected bool IsSeenByHero =>
        ShownCamera == Get<HeroCameraComponent>(Played).coverCamera || ShownCamera == Get<HeroCameraComponent>(Played).aimCamera;

    protected VirtualCamera? ShownCamera => Get<CameraBrainComponent>(All<CameraBrainComponent>().Single()).brain.Shown;

    protected Vector3 PlaceOfHero => Get<HeroComponent>(Played).position;

    protected Vector3 Eye => Get<MainCameraComponent>(All<MainCameraComponent>().Single()).camera.Transform.Position;

    protected void SeeThatNothingIsInTheWay() => Assert.Equal(0, Game.Get<PhysicsWorld>().OverlapSphere(Eye, 0.1f, Layer.Default, touched));

    /// <summary>The enemies are called before all others go, or the battle would be won by then.</summary>
    protected Entity[] Enter(SceneType kind, int enemies = 2)
    {
        Game.ChangeContent("Configs/main/locations.txt", $"key: \"{Mission}\"", $"key: \"{Mission}\"\nscene_type: \"{kind}\"\ncustom_team: \"Campaign_Team\"");
        Game.Restart();
        Game.EnterMission(Mission);
        Entity[] called = [.. Enumerable.Range(0, enemies).Select(index => Spawn(x: 3 * index))];
        Calm(called);
        return called;
    }

    /// <summary>The played hero fires over the cover.</summary>
    protected void Shoot(Entity unit, bool atHead = true)
    {
        var from = PlaceOfHero + new Vector3(0, 1.45f, 0.5f);
        var head = Get<CriticalPointComponent>(unit).point.Position;
        Publish(new WeaponShotRequest(Played, from, Vector3.Normalize((atHead ? head : head with { Y = 0.8f }) - from)));
    }
}

/*
 * Checks the camera that follows a deciding shot: when it starts, what it shows, and that the
 * player gets the battle back afterwards. Enter sets up a scene with enemies, a victim's health is
 * set to make the shot lethal or not, and Shoot fires. IsFollowed tells whether the special bullet
 * is flying, while IsSeenByHero and IsPlayable tell when the view leaves the hero and when play
 * returns. Waiting is bounded by seconds, so a camera that never comes back fails the test.
 */
using System.Numerics;
using Engine.Canvas;
using Engine.Ecs;
using Engine.Hosting;
using Engine.Physics;
using Engine.Scenes;
using Game.Domain;
using Game.Domain.Definitions;
using Game.Domain.Gameplay;
using Game.Domain.MainMenu;
using Game.Domain.Projectiles;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Projectiles;
using Game.ECS.Requests.Units;
using Game.ECS.Systems.Projectiles;
using Game.UI.Flows.Battle;
using Velmora;
using Velmora.Localization;

namespace Game.Tests.Battle;

public sealed class KillCameraTests : StealthStreet
{
    /// <summary>
    /// Looks at the kind of bullet in flight and not at the camera, so it can be asked right after
    /// the shot.
    /// </summary>
    bool IsFollowed => All<ProjectileComponent>().Any(bullet => Get<ProjectileComponent>(bullet).model.Key == CoreConstants.Projectiles.BulletKillCamera);

    /// <summary>
    /// In an ordinary location no shot is followed. In Stealth the victim must be the only enemy,
    /// and either a hit to the head or a lethal one will do. In StealthPuzzle a lethal shot is
    /// enough, even with a second enemy left.
    /// </summary>
    [Theory]
    [InlineData(SceneType.Location, 1, true, true, false)]
    [InlineData(SceneType.Stealth, 1, true, false, true)]
    [InlineData(SceneType.Stealth, 1, false, true, true)]
    [InlineData(SceneType.Stealth, 1, false, false, false)]
    [InlineData(SceneType.Stealth, 2, true, true, false)]
    [InlineData(SceneType.StealthPuzzle, 2, false, true, true)]
    [InlineData(SceneType.StealthPuzzle, 2, false, false, false)]
    public void Only_a_shot_that_decides_is_followed(SceneType kind, int enemies, bool atHead, bool isLethal, bool isFollowed)
    {
        var victim = Enter(kind, enemies)[0];
        // The marker is set in each case, so the results differ only by scene, number of enemies,
        // aim and health.
        foreach (var hero in Heroes)
            Game.World.Store<HeroInStealthMarker>().Add(hero);
        EnemyOf(victim).CurrentHealth = isLethal ? 1 : Deadly;

        Shoot(victim, atHead);

        Assert.Equal(isFollowed, IsFollowed);
    }

    [Fact]
    public void A_quiet_shot_that_fells_a_guard_takes_off_the_mask()
    {
        var guard = Enter(SceneType.Stealth)[0];
        EnemyOf(guard).CurrentHealth = 1;
        Shoot(guard);
        // Looks for the localized text itself, so the test doesn't depend on the wording.
        var praise = LocalizationService.Localize("HUD_HEADSHOT");
        Game.RunUntil(() => Game.Shown().OfType<Text>().Any(text => text.Content.ToString() == praise), seconds: 1);
    }

    [Fact]
    public void The_camera_goes_with_the_bullet_which_nothing_else_can_forestall()
    {
        var enemies = Enter(SceneType.StealthPuzzle);
        var (victim, other) = (enemies[0], enemies[1]);
        EnemyOf(victim).CurrentHealth = 1;
        Shoot(victim);
        Game.RunUntil(() => !IsSeenByHero, seconds: 0.1f);
        Game.RunFrames(1);
        // Time slows to about a fifth during the flight, and the battle screen is hidden.
        Assert.InRange(Game.Host.Clock.TimeScale, 0.2f, 0.25f);
        Assert.False(Game.Get<MainMenuStateModel>().HudIsVisible);

        // Other hits don't harm the victim meanwhile, and the followed bullet kills it even if its health has grown.
        EnemyOf(victim).CurrentHealth = Deadly;
        Publish(HitOnUnit(victim, 10 * Deadly));
        Assert.Equal(Deadly, EnemyOf(victim).CurrentHealth);

        var nearest = float.MaxValue;
        // The distance is taken before each frame until the victim dies. The camera has to come
        // within 5 of it but must never get closer than 1.
        Game.RunUntil(() => EnemyOf(victim).IsDead, seconds: 4, beforeEachFrame: () => nearest = MathF.Min(nearest, Vector3.Distance(Eye, PlaceOf(victim))));
        Assert.InRange(nearest, 1, 5);

        Game.RunUntil(() => IsPlayable, seconds: 2);
        Game.Run(0.2f);
        // Leftover markers would keep the victim or a bullet tied to a flight that is over.
        Assert.Empty(All<HeroKillCameraTargetComponent>());
        Assert.Empty(All<HeroKillCameraProjectileMarker>());
        Assert.False(EnemyOf(other).IsDead);
    }

    [Fact]
    public void The_camera_is_not_taken_through_the_cover_that_hides_a_head()
    {
        var victim = Enter(SceneType.StealthPuzzle)[0];
        EnemyOf(victim).CurrentHealth = 1;
        // The beam is 2 high around 2.25, so it spans heights from 1.25 to 3.25 and leaves the
        // space below it open. The shot is therefore aimed at the body and not at the head.
        new SceneObject("Beam", Game.Host.Scenes.ActiveScene).Add(new Collider { Size = new Vector3(8, 2, 0.4f), Centre = new Vector3(0, 2.25f, 17) });

        Shoot(victim, atHead: false);

        Game.RunUntil(() => !IsSeenByHero, seconds: 0.1f);
        // The check runs before each frame, so it covers the whole flight and the way back to the
        // hero.
        Game.RunUntil(() => IsPlayable, seconds: 5, beforeEachFrame: SeeThatNothingIsInTheWay);
        Assert.True(EnemyOf(victim).IsDead);
    }

    [Fact]
    public void A_projectile_may_ask_for_the_camera_on_a_part_of_its_way()
    {
        // The projectile asks for the camera up to a travel of 0.4. The view must not return
        // earlier, and the upper bound of 0.7 leaves time for the way back.
        Game.Get<ProjectilesModel>().Get("Bullet").Def.cameraFocusTravel = 0.4f;
        var bullet = Game.Get<ProjectileSpawnSystem>().Spawn("Bullet", Played, new Vector3(0, 5, 0), new Vector3(0, 5, 200));
        Game.RunFrames(1);
        Game.World.InitiateFlow(new ProjectilesCameraFocusFlow());
        Game.RunUntil(() => !IsSeenByHero, seconds: 0.1f);
        Game.RunUntil(() => IsSeenByHero, seconds: 2);
        Assert.InRange(Get<ProjectileComponent>(bullet).travel, 0.4f, 0.7f);
    }

    public enum Nuisance
    {
        Pause,
        LostFocus,
        FallenShooter,
        VanishedVictim,
        LostBullet,
        PressedMouse,
    }

    /// <summary>
    /// Each disturbance strikes 0.4 s after the shot, while play is still taken away. Following the
    /// second shot proves that nothing of the broken-off flight is left to block the next one.
    /// </summary>
    [Theory]
    [InlineData(Nuisance.Pause)]
    [InlineData(Nuisance.LostFocus)]
    [InlineData(Nuisance.FallenShooter)]
    [InlineData(Nuisance.VanishedVictim)]
    [InlineData(Nuisance.LostBullet)]
    [InlineData(Nuisance.PressedMouse)]
    public void Whatever_happens_on_the_way_the_player_gets_the_battle_back(Nuisance nuisance)
    {
        var enemies = Enter(SceneType.StealthPuzzle);
        var (victim, other) = (enemies[0], enemies[1]);
        EnemyOf(victim).CurrentHealth = 1;
        Shoot(victim);
        Game.Run(0.4f);
        Assert.False(IsPlayable);

        Disturb(nuisance, victim);

        Game.RunUntil(() => IsPlayable, seconds: 5);
        // The next one is followed as well.
        EnemyOf(other).CurrentHealth = 1;
        Shoot(other);
        Assert.True(IsFollowed);
    }

    void Disturb(Nuisance nuisance, Entity victim)
    {
        switch (nuisance)
        {
            case Nuisance.Pause:
                Game.Execute(new PauseCommand());
                // The pause is as long as the time the test later allows for the flight, so a
                // flight that went on during the pause would have ended here.
                Game.Run(5);
                Game.Execute(new UnpauseCommand());
                break;
            case Nuisance.LostFocus:
                Game.Screen.HasFocus = false;
                // The lost focus pauses the game by itself, but its return doesn't resume it, so
                // Back has to close the pause.
                Game.RunUntil(() => Game.Host.Clock.IsPaused);
                Game.Screen.HasFocus = true;
                Game.Back();
                break;
            case Nuisance.FallenShooter:
                Hurt(Played, Deadly);
                break;
            case Nuisance.VanishedVictim:
                // The victim is removed without being hit, which leaves the bullet without a
                // target.
                Publish(new UnitDestroyRequest(victim));
                break;
            case Nuisance.LostBullet:
                foreach (var bullet in All<ProjectileComponent>())
                    Game.Get<ProjectileSpawnSystem>().Despawn(bullet);
                break;
            case Nuisance.PressedMouse:
                Game.Point(PointerAction.Press, new Vector2(540, 900));
                // The button is held until play returns, so a press during the flight may not keep
                // the camera away from the hero.
                Game.RunUntil(() => IsPlayable, seconds: 5);
                Game.Point(PointerAction.Release, new Vector2(540, 900));
                break;
        }
    }
}

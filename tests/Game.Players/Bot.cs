using System.Numerics;
using Engine.Ecs;
using Engine.Hosting;
using Game.Domain.Definitions;
using Game.Domain.MainMenu;
using Game.ECS.Components.Aiming;
using Game.ECS.Components.Destructibles;
using Game.ECS.Components.Heroes;
using Game.ECS.Components.Movement;
using Game.ECS.Components.Patrol;
using Game.ECS.Components.Projectiles;
using Game.ECS.Components.Units;
using Game.ECS.Components.Weapons;
using Game.ECS.Systems.Aiming;

namespace Game.Players;

/// <summary>Plays a battle with the mouse, as a fair player would: presses on an enemy, corrects the aim while that one moves, lets go, and taps skills that are ready.
/// From hiding it takes its time, until a head is in the crosshair and nobody is near enough to the next ones to see them fall.</summary>
public sealed class Bot(WholeGame game)
{
    // People need a moment to find the next enemy, and their hands lag behind their eyes.
    const int ReactionsPerSecond = 3;
    const float RateOfTheHand = 5;

    // In units. Whoever is farther from the crosshair is pressed anew, and for a player who never drags that is soon.
    const float LongestDrag = 600;
    const float OffTarget = 80;
    const string Skill = "cast_ability";

    // Of the column's 1080 units: well within a head that is as far away as a zone goes.
    const float OnTheHead = 12;

    // Sentries who are nearer than this see a comrade fall.
    const float Earshot = 4;

    readonly MainMenuStateModel hud = game.Get<MainMenuStateModel>();
    readonly HeroSights sights = game.Get<HeroSights>();
    readonly HeroPointingSystem pointing = game.Get<HeroPointingSystem>();
    readonly LinesOfFire lines = game.Get<LinesOfFire>();
    readonly Filter played = game.World.Filter.With<HeroComponent>().With<HeroSelectedMarker>().Build();
    readonly Filter enemies = game.World.Filter.With<UnitComponent>().Without<UnitDeadMarker>().Build();
    readonly Filter grenades = game.World.Filter.With<DestructibleShootTargetMarker>().With<ProjectileComponent>().Without<ProjectileReachedMarker>().Build();
    readonly Filter sentries = game.World.Filter.With<UnitComponent>().With<UnitFromCurrentPatrolZoneMarker>().Without<UnitDeadMarker>().Build();
    Entity target;
    Vector2 pointer;
    bool isHolding;
    long readyToPress;
    bool hasSeenSkill;

    public bool CastsSkills { get; set; } = true;

    /// <summary>Otherwise the mouse stays where it was pressed until it is let go.</summary>
    public bool Drags { get; init; } = true;

    /// <summary>Otherwise a charged rifle is held until the bot is told to release it.</summary>
    public bool LetsGoWhenCharged { get; init; } = true;

    bool HasReacted => game.Host.Clock.FrameCount % (game.Time.FramesPerSecond / ReactionsPerSecond) == 0;

    // Where a clock runs, the player wins by living longer.
    public bool IsWon => game.Location.ShowTimer ? game.Location.IsTimerEnded : game.Location.IsCleared;

    /// <summary>Fights until one side is down or the time is up, and tells whether the player has won.</summary>
    public bool Fight(float longestSeconds = 300)
    {
        FightUntil(() => IsWon || game.Heroes.IsSessionTeamDead, longestSeconds);
        return IsWon;
    }

    public void FightUntil(Func<bool> isOver, float longestSeconds = 300)
    {
        game.RunUntil(isOver, longestSeconds, Act);
        Release();
    }

    /// <summary>Does with the mouse what the next frame calls for.</summary>
    public void Act()
    {
        if (played.IsEmpty)
            return;
        // The battle stops for the introduction of a new kind.
        if (!hud.HudIsVisible)
        {
            TryTap("close");
            return;
        }

        var hero = played.First();
        if (game.World.Store<HeroInStealthMarker>().Has(hero))
        {
            Sneak(hero);
            return;
        }
        if (HasReacted)
        {
            if (CastsSkills && TryCastSkill())
                return;
            if (!enemies.Contains(target) || !lines.CanHit(hero, target))
                target = FindNearest(hero);
            if (target == default)
                Release();
        }

        if (!enemies.Contains(target))
            return;
        var point = lines.BestPointOf(hero, target);
        var canShoot = LetsGoWhenCharged && IsChargedAndAimed(hero);
        if (isHolding && (canShoot || HasReacted && sights.WayTo(hero, point).Length() > (Drags ? LongestDrag : OffTarget)))
            Release();
        else
            AimAt(hero, point);
    }

    /// <summary>Steers after the nearest grenade, to shoot it down.</summary>
    public void FollowGrenade()
    {
        if (!played.IsEmpty && !grenades.IsEmpty)
            AimAt(played.First(), game.World.Store<PositionComponent>().Get(grenades.First()).position);
    }

    public void Release()
    {
        if (!isHolding)
            return;
        Send(PointerAction.Release, pointer);
        isHolding = false;
        readyToPress = game.Host.Clock.FrameCount + game.Time.FramesPerSecond / ReactionsPerSecond;
    }

    // A long rifle gathers strength while it is held, and fires when it is let go.
    bool IsChargedAndAimed(Entity hero)
    {
        ref readonly var weapon = ref game.World.Store<WeaponComponent>().Get(hero);
        return weapon.model.ShootType == ShootType.Charge && weapon.charge >= 1 && game.World.Store<AimTargetDetectedMarker>().Has(hero);
    }

    // Each release is a shot, and after the first one there is no time to lose.
    void Sneak(Entity hero)
    {
        Entity[] near = [.. sentries];
        if (!near.Contains(target) && HasReacted)
            target = near.Where(sentry => IsHeadFree(hero, sentry)).OrderBy(sentry => CountWitnesses(sentry, near)).ThenBy(sentry => lines.Distance(hero, sentry)).FirstOrDefault();
        if (!near.Contains(target))
            return;

        var head = lines.PointOf(target, AimSpot.CriticalPoint);
        var way = sights.WayTo(hero, head);
        var isSearched = near.Any(game.World.Store<UnitStates.Patrol.SearchEnemy>().Has);
        var isUp = game.World.Store<AimingMarker>().Has(hero);
        if (isHolding && isUp && way.Length() < OnTheHead && IsHeadFree(hero, target) && (isSearched || CountWitnesses(target, near) == 0))
            Release();
        else
            AimAt(hero, head);
    }

    bool IsHeadFree(Entity hero, Entity sentry) => lines.IsInLineOfFire(hero, lines.PointOf(sentry, AimSpot.CriticalPoint));

    // The pairs among the others who would see each other fall.
    int CountWitnesses(Entity victim, Entity[] near)
    {
        Vector3[] others = [.. near.Where(sentry => sentry != victim).Select(sentry => game.World.Store<PositionComponent>().Get(sentry).position)];
        return others.Sum(one => others.Count(other => one != other && Vector3.Distance(one, other) < Earshot)) / 2;
    }

    void AimAt(Entity hero, Vector3 point)
    {
        if (isHolding && Drags)
            Send(PointerAction.Move, pointer + sights.WayTo(hero, point) * (1 - MathF.Exp(-RateOfTheHand / game.Time.FramesPerSecond)));
        else if (!isHolding && game.Host.Clock.FrameCount >= readyToPress && pointing.PlaceOf(hero, point) is { } place)
            Press(game.Host.Canvas.ToScreen(place));
    }

    // Whoever is out of the picture is fetched from its edge. Something that is fading away, or a button, would catch the press.
    void Press(Vector2 place)
    {
        var size = game.Host.Screen.Size;
        place = Vector2.Clamp(place, size * 0.05f, size * 0.95f);
        if (game.Host.Canvas.FindAt(game.Host.Canvas.FromScreen(place))?.Name != "Touch Zone")
            return;
        Send(PointerAction.Press, place);
        isHolding = true;
    }

    // A player casts only after seeing that the skill is ready.
    bool TryCastSkill()
    {
        var hadSeen = hasSeenSkill;
        hasSeenSkill = game.Sees(Skill);
        return hadSeen && hasSeenSkill && TryTap(Skill);
    }

    bool TryTap(string name)
    {
        if (game.Host.Canvas.FindTouchable(name) is not { } button)
            return false;

        Release();
        Send(PointerAction.Press, game.Host.Canvas.ToScreen(button));
        Send(PointerAction.Release, pointer);
        return true;
    }

    Entity FindNearest(Entity hero)
    {
        var (nearest, least) = (default(Entity), float.MaxValue);
        foreach (var enemy in enemies)
            if (lines.Distance(hero, enemy) is var distance && distance < least && lines.CanHit(hero, enemy))
                (nearest, least) = (enemy, distance);
        return nearest;
    }

    void Send(PointerAction action, Vector2 place) => game.Host.Input.Add(new PointerEvent(action, pointer = place));
}

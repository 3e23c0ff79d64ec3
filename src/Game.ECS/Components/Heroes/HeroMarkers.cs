namespace Game.ECS.Components.Heroes;

/// The hero whom the player steers.
public struct HeroSelectedMarker : ISingletonComponent;

/// The selected hero and, while the camera is on its way, the one before.
public struct HeroActiveMarker;

/// The hero's body is shown.
public struct HeroVisibleMarker;

/// The hero's sounds stay in the background: all but the selected one carry this.
public struct SoundOwnerMuteMarker;

public struct HeroDeadMarker;

public struct HeroInvulnerabilityMarker;

/// The living hero with the least health.
public struct HeroHealthLowestMarker : ISingletonComponent;

/// The squad was told to keep its heads down.
public struct HeroAutoCoverMarker;

/// The order to take cover is too fresh to be taken back.
public struct HeroAutoCoverKeepMarker
{
    public float delay;
}

/// The hero's hits charge the ability.
public struct HeroEnergyGainMarker
{
    public float energyMultiplier;
}

/// Nobody has noticed the hero yet.
public struct HeroInStealthMarker;

/// Any enemy in sight is near enough for this hero's aim lock.
public struct HeroAimGuideMarker;

/// The hero looks through the scope until told otherwise, instead of while the player holds the button.
public struct HeroAimOnToggleMarker;

/// The hero looks through the scope.
public struct HeroAimToggleActiveMarker;

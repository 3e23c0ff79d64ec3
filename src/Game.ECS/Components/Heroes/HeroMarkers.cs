namespace Game.ECS.Components.Heroes;

/// <summary>The hero whom the player steers.</summary>
public struct HeroSelectedMarker : ISingletonComponent;

/// <summary>The selected hero and, while the camera is on its way, the one before.</summary>
public struct HeroActiveMarker;

/// <summary>The hero's body is shown.</summary>
public struct HeroVisibleMarker;

/// <summary>The hero's sounds stay in the background: all but the selected one carry this.</summary>
public struct SoundOwnerMuteMarker;

public struct HeroDeadMarker;

public struct HeroInvulnerabilityMarker;

/// <summary>The living hero with the least health.</summary>
public struct HeroHealthLowestMarker : ISingletonComponent;

/// <summary>The squad was told to keep its heads down.</summary>
public struct HeroAutoCoverMarker;

/// <summary>The order to take cover is too fresh to be taken back.</summary>
public struct HeroAutoCoverKeepMarker
{
    public float delay;
}

/// <summary>The hero's hits charge the ability.</summary>
public struct HeroEnergyGainMarker
{
    public float energyMultiplier;
}

/// <summary>Nobody has noticed the hero yet.</summary>
public struct HeroInStealthMarker;

/// <summary>Any enemy in sight is near enough for this hero's aim lock.</summary>
public struct HeroAimGuideMarker;

/// <summary>The hero looks through the scope until told otherwise, instead of while the player holds the button.</summary>
public struct HeroAimOnToggleMarker;

/// <summary>The hero looks through the scope.</summary>
public struct HeroAimToggleActiveMarker;

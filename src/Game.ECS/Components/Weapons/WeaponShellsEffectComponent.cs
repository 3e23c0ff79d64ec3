using Engine.Effects;

namespace Game.ECS.Components.Weapons;

/// <summary>Throws out a spent case with each round.</summary>
public struct WeaponShellsEffectComponent
{
    public Particles particle;
    public string landingSound;
}

public sealed class WeaponShellsEffectProvider : Provider<WeaponShellsEffectComponent>;

using Engine.Audio;

namespace Game.ECS.Components.Weapons;

/// What a weapon sounds like while its barrel spins up or its shot fills.
public struct WeaponWindUpComponent
{
    public SoundSource source;

    /// Seconds from the sound's start to its sign that the shot is full.
    public float lead;

    public bool isWinding;
}

public sealed class WeaponWindUpProvider : Provider<WeaponWindUpComponent>;

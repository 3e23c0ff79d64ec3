using Engine.Audio;

namespace Game.ECS.Components.Weapons;

/// <summary>What a weapon sounds like while its barrel spins up or its shot fills.</summary>
public struct WeaponWindUpComponent
{
    public SoundSource source;

    /// <summary>Seconds from the sound's start to its sign that the shot is full.</summary>
    public float lead;

    public bool isWinding;
}

public sealed class WeaponWindUpProvider : Provider<WeaponWindUpComponent>;

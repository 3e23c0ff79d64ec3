using Engine.Audio;

namespace Game.ECS.Components.Weapons;

/// <summary>The sound of a weapon while its barrel spins up or its shot charges.</summary>
public struct WeaponWindUpComponent
{
    public SoundSource source;

    /// <summary>Seconds from the start of the sound to the moment in it that announces a full charge.</summary>
    public float lead;

    public bool isWinding;
}

public sealed class WeaponWindUpProvider : Provider<WeaponWindUpComponent>;

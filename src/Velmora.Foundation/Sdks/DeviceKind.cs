namespace Velmora;

/// <summary>What the player holds in his hands. Some services are asked only on some devices.</summary>
public enum DeviceKind
{
    /// <summary>A computer.</summary>
    Desktop,

    /// <summary>A phone or tablet with Android.</summary>
    Android,

    /// <summary>A phone or tablet with iOS.</summary>
    IPhone,
}

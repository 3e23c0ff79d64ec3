namespace Velmora;

/// <summary>What the player plays on. Some services are asked only on some devices.</summary>
public enum DeviceKind
{
    /// <summary>A computer.</summary>
    Desktop,

    /// <summary>A phone or tablet with Android.</summary>
    Android,

    /// <summary>A phone or tablet with iOS.</summary>
    IPhone,
}

namespace Velmora;

/// <summary>Services that need the network.</summary>
public interface ICloudSdk
{
    /// <summary>Whether they can be reached.</summary>
    Task<bool> Ping();

    /// <summary>Makes them ready.</summary>
    Task Initialize();
}

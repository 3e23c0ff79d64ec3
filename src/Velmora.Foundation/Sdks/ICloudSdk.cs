namespace Velmora;

/// <summary>Services that need the network.</summary>
public interface ICloudSdk
{
    /// <summary>Whether the services can be reached.</summary>
    Task<bool> Ping();

    /// <summary>Makes the services ready.</summary>
    Task Initialize();
}

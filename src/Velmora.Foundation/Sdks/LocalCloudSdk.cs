namespace Velmora;

/// <summary>Stands for the cloud in a game without one: it can never be reached.</summary>
sealed class LocalCloudSdk : ICloudSdk
{
    public Task<bool> Ping() => Task.FromResult(false);

    public Task Initialize() => Task.CompletedTask;
}

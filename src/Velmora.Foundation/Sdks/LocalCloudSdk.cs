namespace Velmora;

/// <summary>A cloud that is never in the sky: the game does without.</summary>
sealed class LocalCloudSdk : ICloudSdk
{
    public Task<bool> Ping() => Task.FromResult(false);

    public Task Initialize() => Task.CompletedTask;
}

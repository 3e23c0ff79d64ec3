using Engine.Hosting;
using Engine.Scenes;
using Engine.Tasks;

namespace Velmora.Modules.SocialSdk;

/// <summary>Starts the social SDK, and reports whenever the player turns to the game.</summary>
sealed class SocialSdkEvents(ISocialSdk sdk, Lifecycle lifecycle) : Component
{
    readonly Completion activationTcs = new();
    readonly SynchronizationContext mainThread = SynchronizationContext.Current!;

    /// <summary>Waits until the SDK has heard of the player. There is one of these objects, and it survives scene changes.</summary>
    public static Completion ActivateAsync(ISocialSdk sdk, GameHost host)
    {
        var root = host.Scenes.Root;
        var events = root.GetInChildren<SocialSdkEvents>() ?? new SceneObject(nameof(SocialSdkEvents), root).Add(new SocialSdkEvents(sdk, host.Lifecycle));
        return events.activationTcs;
    }

    protected override void OnAwake()
    {
        lifecycle.PauseChanged += OnPauseChanged;
        Activate();
    }

    protected override void OnDestroy() => lifecycle.PauseChanged -= OnPauseChanged;

    void OnPauseChanged(bool isPaused)
    {
        if (!isPaused)
            Activate();
    }

    void Activate() => Sdks.Try(() =>
    {
        if (sdk.IsInitialized)
            OnSocialSdkInitialized();
        else
            sdk.Initialize(() => mainThread.Run(OnSocialSdkInitialized));
    });

    void OnSocialSdkInitialized()
    {
        Sdks.Try(sdk.ActivateApp);
        activationTcs.TrySet();
    }
}

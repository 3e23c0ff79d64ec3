using Engine.Hosting;
using Engine.Scenes;
using Engine.Tasks;

namespace Velmora.Modules.SocialSdk;

/// Starts the social SDK, and reports whenever the player turns to the game.
sealed class SocialSdkEvents(ISocialSdk sdk, Lifecycle lifecycle) : Component
{
    static SocialSdkEvents? instance;

    readonly Completion activationTcs = new();
    readonly SynchronizationContext mainThread = SynchronizationContext.Current!;

    /// <summary>Waits until the SDK has heard of the player. There is one of these objects, and it survives scene changes.</summary>
    public static Completion ActivateAsync(ISocialSdk sdk, GameHost host)
    {
        instance ??= new SceneObject(nameof(SocialSdkEvents), host.Scenes.Root).Add(new SocialSdkEvents(sdk, host.Lifecycle));
        return instance.activationTcs;
    }

    protected override void OnAwake()
    {
        lifecycle.PauseChanged += OnPauseChanged;
        Activate();
    }

    protected override void OnDestroy()
    {
        lifecycle.PauseChanged -= OnPauseChanged;
        instance = null;
    }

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

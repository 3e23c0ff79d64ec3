/*
 * Runs a loop that saves user data every two seconds when something has changed and the moment
 * allows it, and that warns the player while saving fails. Install gathers the services and starts
 * KeepSaving, which goes on until the lifetime is disposed.
 */
using Engine.Ecs;
using Engine.Hosting;
using Engine.Reactive;
using Engine.Tasks;
using Game.Domain.Definitions;
using Game.Domain.Navigation;
using Game.ECS.Events;
using Velmora.Install;

namespace Game.UI.Modules;

/// <summary>Saves whatever has changed within seconds, and tells the player each minute while that fails.</summary>
public sealed class AutoSaveModule(Clock clock) : ScriptableModule
{
    const float SecondsBetween = 2;
    const float SecondsBetweenNews = 60;

    public override void Setup(ModuleSetup module) { }

    public override async Task Install(Resolver resolver)
    {
        var lifetime = await resolver.Get<Lifetime>();
        var saves = await resolver.Get<IUserDataService>();
        var navigation = await resolver.Get<NavigationModel>();
        var toasts = await resolver.Get<EventChannel<AlertNotificationEvent>>();
        // Not awaited, since the loop lasts as long as the lifetime and Install would otherwise
        // not end.
        KeepSaving(lifetime, saves, navigation, toasts).Forget();
    }

    async Task KeepSaving(Lifetime lifetime, IUserDataService saves, NavigationModel navigation, EventChannel<AlertNotificationEvent> toasts)
    {
        var untilNews = 0f;
        await Wait.RealSeconds(SecondsBetween); // models can't be read while modules are installed
        // The wait stands in the loop's header so that continue passes through it too; in the
        // body, the startup scene would spin without a pause.
        for (; !lifetime.IsDisposed; await Wait.RealSeconds(SecondsBetween))
        {
            if (navigation.CurrentScene == SceneType.Startup)
                continue;
            // A save costs a frame, which a running battle can't spare.
            if ((navigation.CurrentScene == SceneType.Hub || clock.IsPaused) && saves is { HasChanged: true, Root.IsTransactionActive: false })
                saves.SaveUserData();
            // Zero makes the next failure known at once: 0 - 2 is below zero, so a toast goes out
            // and the count restarts at 60. It then takes 30 failing rounds of 2 seconds to reach
            // the next toast.
            if (!saves.IsSaveFailing)
                untilNews = 0;
            else if ((untilNews -= SecondsBetween) <= 0)
            {
                toasts.NextFrame(AlertNotificationEvent.BadNews(CoreConstants.AlertNotifications.SAVE_FAILED));
                untilNews = SecondsBetweenNews;
            }
        }
    }
}

using Engine.Canvas;
using Engine.Reactive;
using Engine.Widgets;
using Engine.Widgets.Routes;
using Velmora.ViewBindings;

namespace Velmora.Sounds;

/// <summary>Has the interface heard: every button, every screen that comes or goes, and whatever view files and code add.</summary>
public static class InterfaceSounds
{
    static ISoundEffectService? service;

    /// <summary>Plays the sound of a name once. In a game without sounds, and in previews, nothing happens.</summary>
    public static void Play(string sound) => service?.PlayOneShot(sound);

    internal static void Initialize(Lifetime lifetime, CanvasRoot canvas, ISoundEffectService sounds)
    {
        lifetime.Bracket(() => service = sounds, static () => service = null);
        lifetime.RegisterToEvent(tapped => canvas.ButtonTapped += tapped, tapped => canvas.ButtonTapped -= tapped, (Action<Button>)OnButtonTapped);
        FollowScreens(lifetime, App.Current.RootNavigatorKey);
        FollowScreens(lifetime, App.Current.SystemNavigatorKey);
    }

    static void OnButtonTapped(Button button)
    {
        if (!button.CanClick)
            Play("deny");
        else
            Play(button.Element.Get<ButtonSoundBinder>()?.Sound.Value ?? "press");
    }

    static void FollowScreens(Lifetime lifetime, GlobalKey<NavigatorState> key)
    {
        var (known, knownCount) = (default(Route), 0);
        Reaction.OnChange(lifetime, () => key.CurrentState?.TopmostRoute, route =>
        {
            var count = key.CurrentState?.RouteCount ?? 0;
            if (known != null && route != null)
                Play(count > knownCount ? SoundOf(route, "popup_open") : SoundOf(known, "popup_close"));
            (known, knownCount) = (route, count);
        });
    }

    static string SoundOf(Route route, string sound) => route.Settings.ModalType == ModalType.Popup ? sound : "screen_change";
}

/*
 * Plays a sound for each hero level-up event, whatever caused it, by subscribing to the event's
 * channel on installation.
 */
using Engine.Ecs;
using Engine.Reactive;
using Game.Domain.Heroes;
using Velmora.Install;
using Velmora.Sounds;

namespace Game.UI.Modules;

/// <summary>Plays the sounds of events that no button causes directly.</summary>
public sealed class GameSoundsModule : ScriptableModule
{
    public override void Setup(ModuleSetup module) { }

    public override async Task Install(Resolver resolver)
    {
        // The subscription is bound to this lifetime, so nothing has to unsubscribe by hand.
        var lifetime = await resolver.Get<Lifetime>();
        (await resolver.Get<EventChannel<HeroLevelUpEvent>>()).SubscribeEach(lifetime, static _ => InterfaceSounds.Play("level_step"));
    }
}

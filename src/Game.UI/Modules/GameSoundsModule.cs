using Engine.Ecs;
using Engine.Reactive;
using Game.Domain.Definitions;
using Game.Domain.Heroes;
using Game.Domain.Navigation;
using Velmora;
using Velmora.Install;
using Velmora.Sounds;

namespace Game.UI.Modules;

/// Gives each place its music, and moments that no button knows of their sound.
public sealed class GameSoundsModule : ScriptableModule
{
    public override void Setup(ModuleSetup module) { }

    public override async Task Install(Resolver resolver)
    {
        var lifetime = await resolver.Get<Lifetime>();
        var navigation = await resolver.Get<NavigationModel>();
        var music = await resolver.Get<ISoundTrackService>();
        Reaction.OnChange(lifetime, () => navigation.CurrentScene, scene =>
        {
            if (scene != SceneType.Startup)
                music.PlayTrack(scene == SceneType.Hub ? "hub" : "battle");
        });
        (await resolver.Get<EventChannel<HeroLevelUpEvent>>()).SubscribeEach(lifetime, static _ => InterfaceSounds.Play("level_step"));
    }
}

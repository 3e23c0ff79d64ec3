using Engine.Effects;
using Engine.Scenes;

namespace Game.Tests;

[Trait("Checks", "Content")]
public sealed class EffectContentTests
{
    [Fact]
    public void Every_effect_can_be_played_and_ends_unless_it_loops()
    {
        var assets = GameContent.Open();
        var scenes = new SceneTree();
        foreach (var address in assets.Addresses("prefabs"))
            if (address.StartsWith("prefabs/Effects/") || address.StartsWith("prefabs/Buffs/") || address.StartsWith("prefabs/Abilities/"))
                assets.Load<Prefab>(address).Instantiate(scenes.Root);
        Assert.NotEmpty(scenes.Track<Particles>());

        for (var frame = 0; frame < 600; frame++)
            scenes.LateUpdate(1 / 60f);

        Assert.All(scenes.Track<Particles>(), effect => Assert.True(effect.IsPlaying == effect.Loops, $"'{effect.Object}' {(effect.Loops ? "stopped" : "never ends")}"));
    }
}

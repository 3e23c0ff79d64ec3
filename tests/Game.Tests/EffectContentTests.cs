/*
 * Puts the prefabs of effects, buffs and abilities into one scene tree, plays them together, and
 * then expects exactly the looping ones to be still playing.
 */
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
        var files = new Dictionary<Particles, string>();
        foreach (var address in assets.Addresses("prefabs"))
            if (address.StartsWith("prefabs/Effects/") || address.StartsWith("prefabs/Buffs/") || address.StartsWith("prefabs/Abilities/"))
            {
                assets.Load<Prefab>(address).Instantiate(scenes.Root);
                // Effects of earlier prefabs may turn up again here; TryAdd leaves them with the
                // address they were first found under.
                foreach (var effect in scenes.Track<Particles>())
                    files.TryAdd(effect, address);
            }
        Assert.NotEmpty(files);

        // 600 frames of 1/60 second make ten seconds, so an effect that ends later is reported as
        // endless.
        for (var frame = 0; frame < 600; frame++)
            scenes.LateUpdate(1 / 60f);

        Faults.AssertNone(files.Keys.Where(static effect => effect.IsPlaying != effect.Loops).Select(effect => $"content/{files[effect]}.xml: '{effect.Object}' {(effect.Loops ? "stopped" : "never ends")}"));
    }
}

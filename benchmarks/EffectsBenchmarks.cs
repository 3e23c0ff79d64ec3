/*
 * Times one frame of flying projectiles and playing effects, up to the quads made from them. Run
 * loads the prefabs into one scene tree and keeps their objects in lists. In each round Play moves
 * and restarts them, LateUpdate brings the tree up to date, and the batch then collects the quads
 * for the camera.
 */
using System.Numerics;
using Engine.Assets;
using Engine.Cameras;
using Engine.Effects;
using Engine.Scenes;

namespace Benchmarks;

/// <summary>The busiest moment of a battle: bullets everywhere, and something smokes or burns at every corner.</summary>
public sealed class EffectsBenchmarks : IBenchmarks
{
    const int Projectiles = 200;
    const int Effects = 60;
    const float Frame = 1 / 60f;

    static readonly string[] Shown =
    [
        "Effects/Muzzles/Rifle", "Effects/Muzzles/Shotgun", "Effects/Impacts/Armour", "Effects/Impacts/Ground", "Effects/Impacts/Wood",
        "Effects/Explosions/Small", "Effects/Ground/Fire", "Effects/Ground/Smoke Column", "Buffs/HealStream", "Buffs/Damage Up",
    ];

    readonly AssetStore assets = new(AssetStore.FindContent());
    readonly SceneTree scenes = new();
    readonly List<SceneObject> projectiles = [];
    readonly List<Particles> effects = [];

    public string Area => "Effects";

    public void Run(Report report)
    {
        var camera = new SceneObject("Camera", scenes.Root).Add<Camera>();
        camera.Transform.Position = new Vector3(0, 4, -16);
        for (var i = 0; i < Projectiles; i++)
            projectiles.Add(Add("Effects/Tracers/Hero"));
        // The ten names are taken in turn, so 60 effects show each of them six times.
        for (var i = 0; i < Effects; i++)
            effects.Add(Add(Shown[i % Shown.Length]).Get<Particles>()!);

        var batch = new QuadBatch();
        report.Measure($"{Projectiles} projectiles and {Effects} effects: move, sort, make quads", "0.4 ms", 1, () =>
        {
            Play();
            scenes.LateUpdate(Frame);
            batch.Collect(scenes, camera.Transform, camera.Layers);
        });
        // Reads what the last round left in the batch, at four corners a quad.
        Console.WriteLine($"    that is {batch.Corners.Length / 4} quads in one draw call");
    }

    SceneObject Add(string effect) => assets.Load<Prefab>($"prefabs/{effect}.prefab").Instantiate(scenes.Root);

    /// <summary>
    /// Keeps the load steady over any number of rounds: a projectile past z = 40 starts again at z
    /// = -6, number 23 at x = 23 % 20 - 10 = -7, and effects that have ended play again.
    /// </summary>
    void Play()
    {
        for (var i = 0; i < projectiles.Count; i++)
        {
            var place = projectiles[i].Transform.Position;
            projectiles[i].Transform.Position = place.Z > 40 ? new Vector3(i % 20 - 10, 1, -6) : place + new Vector3(0, 0, 1);
        }
        foreach (var effect in effects)
            if (!effect.IsPlaying)
                effect.Play();
    }
}

/*
 * Times the posing of a crowd of figures, then the making of one figure's meshes, and then their
 * reading from a folder. Add fills a scene tree with animated figures, and the first measurement
 * runs LateUpdate on that tree. The two mesh measurements don't use the tree: they ask FigureModel
 * for a model with new colours on each call and wait until it is prepared. The folder for meshes
 * is static, so it is set only for the last measurement and cleared after it.
 */
using System.Numerics;
using Engine.Animation;
using Engine.Assets;
using Engine.Figures;
using Engine.Scenes;

namespace Benchmarks;

/// <summary>Everybody on the street is posed in every frame; meshes are made behind a loading screen.</summary>
public sealed class FigureBenchmarks : IBenchmarks
{
    const int Figures = 35;

    static readonly int Speed = Animator.Id("MovementSpeed");

    readonly AssetStore assets = new(AssetStore.FindContent());

    public string Area => "Figures";

    public void Run(Report report)
    {
        var scenes = new SceneTree();
        for (var i = 0; i < Figures; i++)
            Add(scenes, i);
        // Operations is 1, so the printed time is for the whole crowd and not for one figure.
        report.Measure($"pose {Figures} figures that run, aim and reload", "0.1 ms", 1, () => scenes.LateUpdate(1 / 60f));

        var recipe = assets.Load<FigureRecipe>("figures/Heroes/Marta");
        var round = 0;
        // The counter goes into the colour, #000001, then #000002, so no call asks for a model
        // that an earlier call has made.
        report.Measure("make the meshes of a figure", "80 ms", 1, () => FigureModel.Of(recipe, null, $"cloth=#{++round:X6}").Prepare().Wait());

        // More spaces in the colours make another model in memory, which reads the same file from the disk.
        FigureMeshes.Folder = Directory.CreateTempSubdirectory("figures").FullName;
        var spaces = "";
        report.Measure("read the meshes of a figure from the disk", "3 ms", 1, () => FigureModel.Of(recipe, null, spaces += " ").Prepare().Wait());
        Directory.Delete(FigureMeshes.Folder, recursive: true);
        // Other groups run later in the same process and must not be left with a folder that is
        // gone.
        FigureMeshes.Folder = null;
    }

    void Add(SceneTree scenes, int number)
    {
        // Numbers 0, 7, 14, 21 and 28 are heroes, the other 30 are units.
        var isUnit = number % 7 > 0;
        var placed = new SceneObject($"Figure {number}", scenes.Root);
        placed.Transform.Position = new Vector3(number, 0, 0);
        var animator = placed.Add(new Animator { Moves = assets.Load<MoveSet>(isUnit ? "figures/Moves/Unit" : "figures/Moves/Hero"), AimTarget = new Vector3(0, 1, 20) });
        animator.SetFloat(Speed, 1);
        animator.SetFloat("CrouchToStand", 1);
        animator.SetFloat("PatrolToNormal", 1);
        // The remainder sets just one of the three flags: figure 3 moves, figure 4 aims, figure 5
        // reloads.
        animator.SetBool("IsMoving", number % 3 == 0);
        animator.SetBool("IsAiming", number % 3 == 1);
        animator.SetBool("IsReload", number % 3 == 2);
        placed.Add(new Figure
        {
            Recipe = assets.Load<FigureRecipe>(isUnit ? "figures/Rustguard/Trooper" : "figures/Heroes/Marta"),
            Held = assets.Load<FigureRecipe>("figures/Weapons/Carbine"),
        });
    }
}

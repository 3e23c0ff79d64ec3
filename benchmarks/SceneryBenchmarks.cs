using Engine.Assets;
using Engine.Figures;
using Engine.Scenes;

namespace Benchmarks;

/// <summary>A street is made once on a machine, behind the loading screen, and read from the disk from then on.</summary>
public sealed class SceneryBenchmarks : IBenchmarks
{
    public string Area => "Scenery";

    public void Run(Report report)
    {
        var recipe = new AssetStore(AssetStore.FindContent()).Load<FigureRecipe>("scenery/LanternStreet/MidCar");
        var round = 0;
        report.Measure("make the meshes of a piece of street", "1500 ms", 1, () => Show(recipe, $"wood=#{++round:X6}"));

        // More spaces in the colours make another model in memory, which reads the same file from the disk.
        FigureMeshes.Folder = Directory.CreateTempSubdirectory("scenery").FullName;
        var spaces = "";
        report.Measure("read the meshes of a piece of street from the disk", "10 ms", 1, () => Show(recipe, $"wood=#8A5F3C{spaces += " "} clay=#C98F63"));
        Directory.Delete(FigureMeshes.Folder, recursive: true);
        FigureMeshes.Folder = null;
    }

    static void Show(FigureRecipe recipe, string paint) =>
        new SceneObject("Street").Add(new Scenery { Recipe = recipe, Paint = paint }).Prepare().Wait();
}

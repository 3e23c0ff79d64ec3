using System.Numerics;
using Engine.Scenes;
using Velmora.TiledWorldGenerator;

namespace Velmora.Foundation.Tests.TiledWorldGenerator;

public sealed class GeneratorCullingTests : IDisposable
{
    const int Size = 16;

    readonly TestApplication app = new(("prefabs/Tile.prefab.xml", "<Prefab/>"));
    readonly GeneratorCulling ground;

    public GeneratorCullingTests()
    {
        var node = new GridNode(new Brush("grass"), app.Host.Assets.Load<Prefab>("prefabs/Tile.prefab"), Quaternion.Identity);
        ground = new SceneObject("Ground", app.Host.Scenes.Root).Add<GeneratorCulling>();
        ground.Chunk = new Chunk(Size, [.. Enumerable.Repeat(node, Size * Size)]);
    }

    float[] Tiles => [.. ground.Object.Children.Select(tile => tile.Transform.Position.X)];

    public void Dispose() => app.Dispose();

    [Fact]
    public void Tiles_follow_the_area_that_is_seen()
    {
        ground.Generate(new Vector3(3.2f, 0, 0.5f), new Vector3(7.9f, 0, 5));
        Assert.Equal((25, 3.5f, 7.5f), (Tiles.Length, Tiles.Min(), Tiles.Max()));

        ground.Generate(new Vector3(4.2f, 0, 0.5f), new Vector3(8.9f, 0, 5));
        Assert.Equal((25, 4.5f, 8.5f), (Tiles.Length, Tiles.Min(), Tiles.Max()));
    }

    [Fact]
    public void Beyond_the_chunk_there_is_nothing()
    {
        ground.Generate(new Vector3(-5, 0, -5), new Vector3(50, 0, 1));
        Assert.Equal(Size, Tiles.Length);
    }
}

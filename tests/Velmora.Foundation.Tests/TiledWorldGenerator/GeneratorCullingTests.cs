/*
 * Checks which tiles a culled generator puts into the scene for a given area, and which prefab and
 * turn it picks for them. Prefabs are written as XML into a test application; Make instantiates
 * one and returns its GeneratorCulling, whose Generate is then called with an area. The tests read
 * the result back from the children of its scene object or from GetCellObject, which takes the
 * column first and then the row.
 */
using System.Drawing;
using System.Numerics;
using Engine.Drawing;
using Engine.Scenes;
using Velmora.TiledWorldGenerator;

namespace Velmora.Foundation.Tests.TiledWorldGenerator;

public sealed class GeneratorCullingTests : IDisposable
{
    const int Size = 16;

    /// <summary>
    /// Sixteen rows of sixteen "g", parted by commas as the rows attribute of a chunk expects.
    /// </summary>
    static readonly string Field = string.Join(", ", Enumerable.Repeat(new string('g', Size), Size));

    // The yard has walls on two sides: they meet in a corner, and those of one side must be turned.
    readonly TestApplication app = new(
        ("prefabs/Tile.prefab.xml", """<Prefab><Mesh><Box size="1 1 1"/></Mesh></Prefab>"""),
        ("prefabs/Corner.prefab.xml", "<Prefab/>"),
        ("prefabs/Wall.prefab.xml", "<Prefab/>"),
        ("prefabs/Field.prefab.xml", $"""
            <Prefab>
              <Generator><Chunk rows="{Field}"><Tile sign="g" brush="grass #6A9A4A" prefabOverride="prefabs/Tile.prefab"/></Chunk></Generator>
              <GeneratorCulling generator="."/>
            </Prefab>
            """),
        ("prefabs/Yard.prefab.xml", """
            <Prefab>
              <Generator>
                <Chunk rows="www, wgg, wgg" missingPrefab="prefabs/Tile.prefab">
                  <Tile sign="w" brush="wall"/>
                  <Tile sign="g" brush="grass"/>
                  <RuleSet brush="wall">
                    <Node prefab="prefabs/Wall.prefab">
                      <Preset xoo1="_" oxo1="_" oox1="_" xoo2="_" oox2="grass" xoo3="_" oxo3="_" oox3="_"/>
                    </Node>
                    <Node prefab="prefabs/Corner.prefab">
                      <Preset priority="1" xoo1="_" oxo1="_" oox1="_" xoo2="_" oox2="wall" xoo3="_" oxo3="wall" oox3="grass"/>
                    </Node>
                  </RuleSet>
                </Chunk>
              </Generator>
              <GeneratorCulling generator="."/>
            </Prefab>
            """));

    readonly GeneratorCulling ground;

    /// <summary>
    /// The test framework creates the class anew for every test, so each starts with a ground on
    /// which nothing was generated yet.
    /// </summary>
    public GeneratorCullingTests() => ground = Make("prefabs/Field.prefab");

    float[] Tiles => [.. ground.Object.Children.Select(tile => tile.Transform.Position.X)];

    public void Dispose() => app.Dispose();

    [Fact]
    public void Tiles_follow_the_area_that_is_seen()
    {
        // From 3.2 to 7.9 the area touches columns 3 to 7, whose centres lie at 3.5 to 7.5. In
        // depth it ends exactly on the edge at 5, which does not bring in another row: 5 x 5 = 25.
        ground.Generate(new Vector3(3.2f, 0, 0.5f), new Vector3(7.9f, 0, 5));
        Assert.Equal((25, 3.5f, 7.5f), (Tiles.Length, Tiles.Min(), Tiles.Max()));

        // One unit further, column 3 has gone and column 8 has come, while the number of tiles
        // stays the same.
        ground.Generate(new Vector3(4.2f, 0, 0.5f), new Vector3(8.9f, 0, 5));
        Assert.Equal((25, 4.5f, 8.5f), (Tiles.Length, Tiles.Min(), Tiles.Max()));
    }

    [Fact]
    public void An_area_may_be_drawn_from_any_corner()
    {
        // Negative sizes reach back from the corner: x runs from 2 to 6 and y from 1 to 3, so 4 x
        // 2 = 8 tiles.
        ground.Generate(new Rectangle(6, 3, -4, -2));
        Assert.Equal((8, 2.5f, 5.5f), (Tiles.Length, Tiles.Min(), Tiles.Max()));
    }

    [Fact]
    public void What_stands_in_a_yard_follows_from_its_surroundings()
    {
        var yard = Make("prefabs/Yard.prefab");
        yard.Generate(new Rectangle(0, 0, 3, 3));

        // Children come row by row. Grass has no prefab of its own, so the chunk's missingPrefab,
        // the Tile, stands there.
        Assert.Equal(["Corner", "Wall", "Wall", "Wall", "Tile", "Tile", "Wall", "Tile", "Tile"], yard.Object.Children.Select(tile => tile.Name));
        // The front of a wall looks at the grass.
        Assert.Equal((0, 1), Beside(yard.GetCellObject(1, 0)!));
        Assert.Equal((1, 0), Beside(yard.GetCellObject(0, 1)!));

        static (int X, int Z) Beside(SceneObject wall)
        {
            var side = wall.Transform.Forward;
            // Turning leaves small errors in the direction; rounding allows an exact comparison.
            return ((int)MathF.Round(side.X), (int)MathF.Round(side.Z));
        }
    }

    [Fact]
    public void Tiles_count_as_seen_a_little_beyond_their_edges()
    {
        ground.Generate(new Rectangle(0, 0, 2, 1));
        // The box reaches 0.5 from its centre, so 0.7 means that its bounds were widened by 0.2.
        Assert.Equal(0.7f, ground.GetCellObject(1, 0)!.Get<Mesh>()!.Data.Max.X, 0.001f);
    }

    [Fact]
    public void Beyond_the_chunk_there_is_nothing()
    {
        // The area covers all sixteen columns, but in depth it meets row 0 alone.
        ground.Generate(new Vector3(-5, 0, -5), new Vector3(50, 0, 1));
        Assert.Equal(Size, Tiles.Length);
    }

    GeneratorCulling Make(string prefab) => app.Host.Assets.Load<Prefab>(prefab).Instantiate(app.Host.Scenes.Root).Get<GeneratorCulling>()!;
}

using System.Text;
using Engine.Assets;

namespace Engine.Audio.Recipes;

/// <summary>A file of recipes. Empty lines and lines that begin with "#" don't count.</summary>
sealed class RecipePage
{
    RecipePage(List<RecipeBlock> blocks) => Blocks = blocks;

    public IReadOnlyList<RecipeBlock> Blocks { get; }

    /// <summary>Whether the page is one song; other pages hold many sounds.</summary>
    public bool IsSong => Blocks is [{ Header.Word: "song" }, ..];

    public static RecipePage Read(AssetFile file)
    {
        var blocks = new List<RecipeBlock>();
        var number = 0;
        foreach (var text in Encoding.UTF8.GetString(file.ReadBytes()).TrimStart('\uFEFF').Split('\n'))
        {
            number++;
            if (text.TrimStart() is "" or ['#', ..])
                continue;
            var line = new RecipeLine(text.TrimEnd(), $"{file.Place}({number})");
            if (line.IsHeader || blocks.Count == 0)
                blocks.Add(new RecipeBlock(line, []));
            else
                blocks[^1].Lines.Add(line);
        }
        return new RecipePage(blocks);
    }
}

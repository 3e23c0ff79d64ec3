using Engine.Scenes;

namespace Velmora.TiledWorldGenerator;

/// <summary>Nothing in this game uses it. Says what stands on a kind of ground, depending on what lies round it.</summary>
public sealed class RuleSet
{
    static readonly int[] Rotations = [0, 90, 180, 270];

    /// <summary>The ground.</summary>
    public Brush Brush { get; set; } = null!;

    /// <summary>Everything that may stand there.</summary>
    public List<Node> Rules { get; set; } = [];

    /// <summary>All that fits a cell best, with the degrees by which it must be turned.</summary>
    internal List<(Prefab Prefab, int Rotation)> Find(Chunk chunk, int x, int y)
    {
        var best = new List<(Prefab, int)>();
        var priority = int.MinValue;
        foreach (var rule in Rules)
        {
            var rotation = rule.On && rule.Preset.Priority >= priority ? Array.FindIndex(Rotations, turn => rule.Preset.Match(chunk, x, y, turn, Brush)) : -1;
            if (rotation < 0)
                continue;
            if (rule.Preset.Priority > priority)
                best.Clear();
            priority = rule.Preset.Priority;
            best.Add((rule.Prefab, Rotations[rotation]));
        }
        return best;
    }

    /// <summary>A thing, and the neighbours that it needs.</summary>
    public sealed class Node
    {
        /// <summary>Whether the rule counts.</summary>
        public bool On { get; set; } = true;

        /// <summary>The neighbours.</summary>
        public RulePreset Preset { get; set; } = new();

        /// <summary>The thing.</summary>
        public Prefab Prefab { get; set; } = null!;
    }
}

using Velmora.ExpressionParser;

namespace Game.Domain.ProgressTracks;

/// <summary>A milestone that outside services hear of once in a saved game.</summary>
public sealed class ProgressTrackModel : Model<ProgressTrackDef, ProgressTrackData>
{
    readonly Computed<bool> isCompleted;

    public ProgressTrackModel(Lifetime lifetime, ProgressTrackDef def, ProgressTrackData data, AppSharedFormulaContext formulas) : base(lifetime, def, data)
    {
        var ctx = new FormulaContext<int>(lifetime, formulas);
        isCompleted = new(lifetime, () => def.condition != null && def.condition.Calc(ctx));
    }

    public string Key => Def.key;

    /// <summary>Whether it was reported.</summary>
    public bool IsTraced => Data.IsTraced.Value;

    public bool IsCompleted => isCompleted.Value;
}

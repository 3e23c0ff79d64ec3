using Velmora.DropSystem;
using Velmora.ExpressionParser;

namespace Game.Domain.Quests;

/// <summary>A task: when it begins and when it comes again. <see cref="QuestGoalsModel"/> knows how far it is done.</summary>
public sealed class QuestModel : Model<QuestDef, QuestData>
{
    readonly Computed<bool> isEnabled;
    readonly Computed<bool> canBeRestarted;

    public QuestModel(Lifetime lifetime, QuestDef def, QuestData data, ITimeService time, AppSharedFormulaContext formulas) : base(lifetime, def, data)
    {
        var ctx = new FormulaContext<int>(lifetime, formulas);
        isEnabled = new(lifetime, () => def.conditionExpression.Holds(ctx));
        canBeRestarted = new(lifetime, () => IsRepeatable && time.InPast(NextRestartTime));
    }

    public string Key => Def.key;

    /// <summary>The row of rewards that the quest belongs to.</summary>
    public string? PassKey => Def.passKey;

    public QuestRestartType RestartType => Def.restartType;
    public IReadOnlyList<DropDef> Drops => Def.drops;
    public bool IsEnabled => isEnabled.Value;
    public bool IsActive => Data.IsStarted.Value && !Data.IsFinished.Value;
    public bool IsRepeatable => RestartType != QuestRestartType.None;
    public bool IsFinishedOnce => Data.IsFinishedOnce.Value;

    /// <summary>When the next run is due. Quests without a restart have none.</summary>
    public GameTime NextRestartTime => IsRepeatable ? Data.LastRestartTime.Value + TimeSpan.FromSeconds(RestartTimeSeconds) : default;

    public int RestartTimeSeconds => RestartType switch
    {
        QuestRestartType.Daily => (int)TimeSpan.SecondsPerDay,
        QuestRestartType.Weekly => 7 * (int)TimeSpan.SecondsPerDay,
        _ => -1,
    };

    public bool CanBeStarted => !IsActive;
    public bool CanBeRestarted => canBeRestarted.Value;
}

using Game.Domain.Locations;
using Velmora.ExpressionParser;

namespace Game.Domain.Tutorials;

/// <summary>A step that explains something of the game. Only its completion is saved.</summary>
public sealed class TutorialModel : Model<TutorialDef, TutorialData>
{
    [Inject] readonly LocationsModel locations;

    readonly Atom<bool> finishedAtLocation = new(false);
    readonly Atom<bool> isVisibleInGameplay = new(false);
    readonly Atom<bool> showSecondaryMessageInGameplay = new(false);
    readonly Computed<bool> enabled;
    readonly Computed<bool> canBeCompleted;

    public TutorialModel(Lifetime lifetime, TutorialDef def, TutorialData data, AppSharedFormulaContext formulas) : base(lifetime, def, data)
    {
        var ctx = new FormulaContext<int>(lifetime, formulas);
        ctx.RegisterVariable("endless_towers_completed", () => EndlessTowersCompleted ? 1 : 0);
        enabled = new(lifetime, () => def.conditionExpression.Holds(ctx));
        canBeCompleted = new(lifetime, () =>
            !IsCompleted && IsActiveLocationCompleted && def.completeCondition.Holds(ctx));
    }

    public string Key => Def.key;

    /// <summary>What a note asks the player to do in the middle of a battle.</summary>
    public string? AlertText => Def.alertKey is { } key ? "ALERT_MESSAGE_" + key : null;

    public TutorialPlacement Placement => Def.placement;

    public bool IsCompleted => Data.IsCompleted.Value;

    public bool Enabled => enabled.Value;

    public bool IsActiveLocationCurrent => Def.activeLocation == null || locations.Get(Def.activeLocation).IsCurrent;

    public bool IsActiveLocationCompleted => Def.activeLocation == null || locations.Get(Def.activeLocation).IsCompletedOnce;

    public bool EndlessTowersCompleted => locations.TryFind(static location => location.IsTower && location.IsCompletedOnce, out _);

    /// <summary>Whether the step was done in the running battle. It comes back in the next one, unless it is completed by then.</summary>
    public bool FinishedAtLocation
    {
        get => finishedAtLocation.Value;
        set => finishedAtLocation.Value = value;
    }

    public bool IsActive => !IsCompleted && !FinishedAtLocation && IsActiveLocationCurrent && Enabled;

    /// <summary>Whether it is active for a player who has never won its mission.</summary>
    public bool IsPending => IsActive && !IsActiveLocationCompleted;

    public bool IsCompletedOrActive => IsCompleted || IsActive;

    /// <summary>Whether the step can be marked as done, even if the player never saw it.</summary>
    public bool CanBeCompleted => canBeCompleted.Value;

    public bool IsVisibleInGameplay
    {
        get => isVisibleInGameplay.Value;
        set => isVisibleInGameplay.Value = value;
    }

    /// <summary>Whether the player can read about the step in the running battle.</summary>
    public bool IsToldInGameplay => IsActive && IsVisibleInGameplay;

    public bool ShowSecondaryMessageInGameplay
    {
        get => showSecondaryMessageInGameplay.Value;
        set => showSecondaryMessageInGameplay.Value = value;
    }
}

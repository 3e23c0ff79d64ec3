using Velmora.DropSystem;
using Velmora.ExpressionParser;

namespace Game.Domain.AdOffers;

/// <summary>Something to be had for watching an advertisement. Some offers come and go. What an offer holds and how long it stays is not saved.</summary>
public sealed class AdOfferModel : Model<AdOfferDef, AdOfferData>
{
    const float SecondsToFirstShow = 20;

    readonly ITimeService time;
    readonly Computed<bool> isUnlocked;
    readonly Computed<bool> isActive;
    readonly Atom<IReadOnlyList<Drop>> rewards = new([]);
    readonly Atom<float> showTimer = new(0);
    readonly Atom<float> hideTimer = new(SecondsToFirstShow);
    readonly Atom<GameTime> lastWatched = new(default);

    public AdOfferModel(
        Lifetime lifetime, AdOfferDef def, AdOfferData data, AppSharedFormulaContext formulas, AppSharedNumberFormulaContext numberFormulas, ITimeService time)
        : base(lifetime, def, data)
    {
        this.time = time;
        var predicateCtx = new FormulaContext<int>(lifetime, formulas);
        var ctx = new FormulaContext<BigDouble>(lifetime, numberFormulas);
        isUnlocked = new(lifetime, () => def.unlockCondition.Holds(predicateCtx));
        isActive = new(lifetime, () => IsUnlocked && HasReward && (!IsTimed || ShowTimer > 0));
        OfferItems = [.. def.currencyOffers.Select(item => new AdOfferItemModel(item, ctx, predicateCtx))];
    }

    public string Key => Def.key;
    public bool IsUnlocked => isUnlocked.Value;

    /// <summary>Whether the offer comes and goes.</summary>
    public bool IsTimed => Def is { cooldownTimeSeconds: > 0, showTimeSeconds: > 0 };

    public bool HasReward => Rewards.Count > 0;

    /// <summary>Whether the player can take it now.</summary>
    public bool IsActive => isActive.Value;

    /// <summary>The time until an offer that doesn't come and go can be taken again, negative once it can.</summary>
    public TimeSpan Pause => IsTimed ? TimeSpan.Zero : lastWatched.Value + TimeSpan.FromSeconds(Def.cooldownTimeSeconds) - time.Now;

    /// <summary>The currencies that the reward is drawn from. Some offers get their reward from <see cref="ConfigureAdOfferRewardCommand"/> instead.</summary>
    public IReadOnlyList<AdOfferItemModel> OfferItems { get; }

    /// <summary>What the player gets.</summary>
    public IReadOnlyList<Drop> Rewards
    {
        get => rewards.Value;
        set => rewards.Value = value;
    }

    /// <summary>The seconds for which the offer still stays.</summary>
    public float ShowTimer
    {
        get => showTimer.Value;
        set => showTimer.Value = value;
    }

    /// <summary>The seconds until the offer comes back.</summary>
    public float HideTimer
    {
        get => hideTimer.Value;
        set => hideTimer.Value = value;
    }

    internal void BeginPause() => lastWatched.Value = time.Now;
}

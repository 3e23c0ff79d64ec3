using Game.Domain.Currencies;

namespace Game.Domain.RewardsPasses;

/// <summary>A row of rewards, earned by gathering a currency. Some begin anew every day or week, and take what was gathered.</summary>
public sealed class RewardsPassModel : Model<RewardsPassDef, RewardPassData>
{
    [Inject] readonly CurrenciesModel currencies;

    readonly ITimeService time;
    readonly Computed<bool> canBeRestarted;
    readonly Computed<bool> hasRewardsToCollect;
    readonly RewardPassItemModel[] rewards;

    public RewardsPassModel(Lifetime lifetime, RewardsPassDef def, RewardPassData data, ITimeService time) : base(lifetime, def, data)
    {
        this.time = time;
        rewards = [.. def.rewards.Select((_, index) => new RewardPassItemModel(this, index))];
        MaxProgress = def.rewards.Select(static reward => reward.progress).DefaultIfEmpty().Max();
        canBeRestarted = new(lifetime, () => HasRestartTimer && time.InPast(NextRestartTime));
        hasRewardsToCollect = new(lifetime, () => Array.Exists(rewards, static reward => reward.CanBeGranted));
    }

    public string Key => Def.key;
    public IReadOnlyList<RewardPassItemModel> Rewards => rewards;

    /// <summary>What the player has gathered.</summary>
    public BigDouble Progress => currencies.Get(Def.currency).Amount;

    /// <summary>What the last reward takes.</summary>
    public BigDouble MaxProgress { get; }

    public bool HasRewardsToCollect => hasRewardsToCollect.Value;

    /// <summary>Whether the player once had all rewards of the row.</summary>
    public bool CompletedOnce => Data.CompletedTimes.Value > 0;

    public bool HasRestartTimer => Def.restartType != RewardsRestartType.None;

    public int RestartTimeSeconds => Def.restartType switch
    {
        RewardsRestartType.Daily => (int)TimeSpan.SecondsPerDay,
        RewardsRestartType.Weekly => 7 * (int)TimeSpan.SecondsPerDay,
        _ => -1,
    };

    public GameTime LastRestartTime => Data.LastRestart.Value;
    public GameTime NextRestartTime => LastRestartTime + TimeSpan.FromSeconds(RestartTimeSeconds);

    /// <summary>Negative once the time has come.</summary>
    public int SecondsUntilNextRestart => (int)Math.Min(int.MaxValue, (NextRestartTime - time.Now).TotalSeconds);

    public bool CanBeRestarted => canBeRestarted.Value;
}

using Velmora.Numerics;

namespace Game.UI.Views.Store;

public interface IStoreGiftItemState
{
    string CurrencyKey { get; }

    /// <summary>What the player waits for, while an advertisement brings something else.</summary>
    string FreeCurrencyKey { get; }

    BigDouble Amount { get; }

    int RemainingSeconds { get; }

    bool IsReady { get; }

    bool CanFreeCollect { get; }

    /// <summary>Whether an advertisement brings something meanwhile.</summary>
    bool CanWatch { get; }

    /// <summary>Grows from 0 to 1 until the gift is ready.</summary>
    float TimeProgress { get; }

    void Collect();
}

public sealed class StoreGiftItemView : AutoView<IStoreGiftItemState>
{
    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("currency_key", () => State.CurrencyKey, "Boosters"),
        this.Variable("free_currency_key", () => State.FreeCurrencyKey, "Boosters"),
        this.Variable("amount", () => State.Amount, 1),
        this.Variable("time_progress", () => State.TimeProgress, 1),
        this.Variable("remaining_seconds", () => State.RemainingSeconds),
        this.Variable("is_ready", () => State.IsReady, true),
        this.Variable("can_free_collect", () => State.CanFreeCollect, true),
        this.Variable("can_watch", () => State.CanWatch),
    ];

    protected override AutoViewEventBinding[] Events => [this.Event("collect", () => State.Collect())];
}

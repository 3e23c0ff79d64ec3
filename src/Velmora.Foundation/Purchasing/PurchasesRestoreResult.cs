namespace Velmora.Purchasing;

/// <summary>Nothing in this game uses it. A store's answer to a player who wants their purchases back.</summary>
public abstract record PurchasesRestoreResult
{
    PurchasesRestoreResult() { }

    /// <summary>The player has them.</summary>
    public static PurchasesRestoreResult Restored(int count) => new PurchasesRestored(count);

    /// <summary>The store refused.</summary>
    public static PurchasesRestoreResult Failed(string message) => new PurchasesRestoreFailed(message);

    /// <summary>The player has them.</summary>
    public sealed record PurchasesRestored(int RestoredPurchases) : PurchasesRestoreResult;

    /// <summary>The store refused.</summary>
    public sealed record PurchasesRestoreFailed(string ErrorMessage) : PurchasesRestoreResult;
}

namespace Velmora.Purchasing;

/// <summary>A store's answer to a purchase.</summary>
public abstract record PurchaseResult
{
    PurchaseResult() { }

    /// <summary>The player changed their mind.</summary>
    public static PurchaseResult Cancelled => new PurchaseCancelled();

    /// <summary>The player paid.</summary>
    public static PurchaseResult Succeed(PurchaseDef purchaseDef, SucceedPurchasePlatformDetails details) => new PurchaseSucceed(purchaseDef, details);

    /// <summary>The store refused.</summary>
    public static PurchaseResult Failed(string message) => new PurchaseFailed(message);

    /// <summary>The player paid.</summary>
    public sealed record PurchaseSucceed(PurchaseDef PurchaseDef, SucceedPurchasePlatformDetails Details) : PurchaseResult;

    /// <summary>The player changed their mind.</summary>
    public sealed record PurchaseCancelled : PurchaseResult;

    /// <summary>The store refused.</summary>
    public sealed record PurchaseFailed(string ErrorMessage) : PurchaseResult;

    /// <summary>What a store knows of a payment.</summary>
    public abstract class SucceedPurchasePlatformDetails
    {
        /// <summary>The report of the purchase.</summary>
        public abstract PurchaseAnalyticsEvent BuildPurchaseEvent();

        /// <summary>The player has what they paid for, and that is saved: the store may forget the payment.</summary>
        public virtual void Confirm() { }
    }
}

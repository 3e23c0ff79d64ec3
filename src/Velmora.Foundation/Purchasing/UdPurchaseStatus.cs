namespace Velmora.Purchasing;

/// <summary>How far a purchase got, as saved games name it.</summary>
public static class UdPurchaseStatus
{
#pragma warning disable CS1591 // the names say it
    public const string INITIATED = "Initiated";
    public const string CANCELLED = "Cancelled";
    public const string COMPLETED = "Completed";
    public const string FAILED = "Failed";
}

namespace Velmora.Advertising;

/// <summary>How an advertisement ended.</summary>
public abstract record AdResult
{
    AdResult() { }

    /// <summary>The player watched it.</summary>
    public static AdResult Completed(string adNetwork, string adUnitId) => new AdCompleted(adNetwork, adUnitId);

    /// <summary>The player closed it too early for a reward.</summary>
    public static AdResult Canceled(string adNetwork) => new AdCanceled(adNetwork);

    /// <summary>There was nothing to watch.</summary>
    public static AdResult NotAvailable(string message) => new AdNotAvailable(message);

    /// <summary>The player watched it.</summary>
    public sealed record AdCompleted(string AdNetwork, string ADUnitId) : AdResult;

    /// <summary>The player closed it too early for a reward.</summary>
    public sealed record AdCanceled(string AdNetwork) : AdResult;

    /// <summary>There was nothing to watch.</summary>
    public sealed record AdNotAvailable(string Message) : AdResult;
}

namespace Velmora.Advertising;

/// <summary>An advertisement on the screen. The mediation service tells on any thread what becomes of it.</summary>
sealed class AdInfo(string placement)
{
    public volatile string AdNetwork = "loading";
    public volatile string AdUnitId = "loading";
    public volatile string? Error;
    public volatile bool Displayed, Succeed, Closed;

    public string Placement => placement;

    public bool IsOver => Closed || Error != null;
}

namespace Velmora.Advertising;

/// <summary>Takes several units in turn, beginning with a random one.</summary>
sealed class MediationRotatedAdUnitOverride(string[] adUnits) : IMediationAdUnitOverride
{
    int adUnitIndex = RandomUtils.Source.Next(adUnits.Length);

    public string AdUnit => adUnits[adUnitIndex];

    public void OnAdClosed() => adUnitIndex = (adUnitIndex + 1) % adUnits.Length;
}

namespace Velmora.Advertising;

/// <summary>Takes several units in turn, from any of them on.</summary>
sealed class MediationRotatedAdUnitOverride(string[] adUnits) : IMediationAdUnitOverride
{
    int adUnitIndex = RandomUtils.Source.Next(adUnits.Length);

    public string AdUnit => adUnits[adUnitIndex];

    public void OnAdClosed() => adUnitIndex = (adUnitIndex + 1) % adUnits.Length;
}

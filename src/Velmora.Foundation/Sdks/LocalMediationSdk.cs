using Velmora.Advertising;

namespace Velmora;

sealed class LocalMediationSdk : IMediationSdk
{
    public event Action<AdReport>? Reported { add { } remove { } }

    public bool IsInitialized => false;

    public void Initialize(string key, bool hasConsent, bool doNotSell) { }

    public bool IsReady(AdType type, string unit) => false;

    public void Load(AdType type, string unit) { }

    public void Show(AdType type, string unit, string placement) { }

    public void ShowDebugger() { }
}

namespace Game.UI.Widgets.Bursts;

public sealed class BurstMenuWidget(string burstKey) : StatefulWidget
{
    public string BurstKey => burstKey;
}

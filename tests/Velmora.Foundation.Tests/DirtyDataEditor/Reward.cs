/*
 * Lets the tests read rewards of mixed kinds from data: the text under `type` picks the class, and
 * a box holds further rewards, so data can nest.
 */
using Velmora.DirtyDataEditor;

namespace Velmora.Foundation.Tests.DirtyDataEditor;

[DDEObject, DDEBase("type")]
public abstract class Reward
{
    [DDE("type")] public string type = "";
    [DDE("note", null)] public string? note;
}

[DDEObject, DDEImpl(typeof(Reward), "coins")]
public class CoinReward : Reward
{
    [DDE("amount")] public int amount;
}

[DDEObject, DDEImpl(typeof(Reward), "box")]
public class BoxReward : Reward
{
    [DDE("rewards")] public List<Reward> rewards = null!;
}

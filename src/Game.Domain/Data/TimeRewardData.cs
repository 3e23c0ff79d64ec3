/*
 * Saves the state of one time reward. Collection and the random drop check have separate times, so
 * either can move on alone, and the random results are held as one currency amount and a list of
 * strings for the items.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class TimeRewardData : UdObject
{
    public TimeRewardData(UdArgs args) : base(args)
    {
        IsUnlocked = Child("is_unlocked");
        LastCollectionTime = Child("last_collection_time");
        LastRandomDropCheckTime = Child("last_random_drop_check_time");
        RandomGeneratedCurrencyAmount = Child("random_generated_currency_amount");
        RandomGeneratedItems = Child("random_generated_items");
    }

    public UdValue<bool> IsUnlocked { get; }
    public UdValue<GameTime> LastCollectionTime { get; }
    public UdValue<GameTime> LastRandomDropCheckTime { get; }
    public UdValue<BigDouble> RandomGeneratedCurrencyAmount { get; }
    public UdListValue<string> RandomGeneratedItems { get; }
}

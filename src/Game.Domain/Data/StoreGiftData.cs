/*
 * Saves when one store gift was last collected, as a GameTime.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class StoreGiftData : UdObject
{
    public StoreGiftData(UdArgs args) : base(args) => LastCollect = Child("last_collect");

    public UdValue<GameTime> LastCollect { get; }
}

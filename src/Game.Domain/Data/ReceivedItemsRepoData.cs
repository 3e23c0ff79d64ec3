/*
 * Keeps the received items under item_list, by guid, and wraps each place in a ReceivedItemData.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class ReceivedItemsRepoData : UdObject
{
    public ReceivedItemsRepoData(UdArgs args) : base(args) => ReceivedItemsByGuid = new(Child("item_list"), static place => new ReceivedItemData(place));

    public UdDict<ReceivedItemData> ReceivedItemsByGuid { get; }
}

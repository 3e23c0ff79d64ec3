/*
 * Saves a team as a repo of slots, building a TeamSlotData for each place.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class TeamData : UdObject
{
    public TeamData(UdArgs args) : base(args) => Slots = new(Child("slots"), static place => new TeamSlotData(place));

    public UdRepo<TeamSlotData> Slots { get; }
}

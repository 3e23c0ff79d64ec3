/*
 * Saves whether one special order can be selected; UdSpecialOrdersRepo builds these by key.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class SpecialOrderData : UdObject
{
    public SpecialOrderData(UdArgs args) : base(args) => AvailableForSelection = Child("available_for_selection");

    public UdValue<bool> AvailableForSelection { get; }
}

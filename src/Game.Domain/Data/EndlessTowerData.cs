/*
 * Saved flag that tells whether an endless tower is selected.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class EndlessTowerData : UdObject
{
    public EndlessTowerData(UdArgs args) : base(args) => IsSelected = Child("is_selected");

    public UdValue<bool> IsSelected { get; }
}

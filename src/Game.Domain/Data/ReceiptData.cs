/*
 * Gives a receipt a saved node that declares no children.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class ReceiptData(UdArgs args) : UdObject(args);

/*
 * Saved entry of an ad offer, with no fields of its own.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class AdOfferData(UdArgs args) : UdObject(args);

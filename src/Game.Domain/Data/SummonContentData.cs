using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class SummonContentData(UdArgs args) : UdObject(args);

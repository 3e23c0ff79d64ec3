using Velmora.UserData;

namespace Game.Domain.Data;

/// <summary>Nothing in this game uses it. What a saved pack would hold.</summary>
public sealed class SummonContentData(UdArgs args) : UdObject(args);

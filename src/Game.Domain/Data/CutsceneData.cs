/*
 * Saved flag that RequestCutsceneShowCommand raises for a cutscene.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class CutsceneData : UdObject
{
    public CutsceneData(UdArgs args) : base(args) => Requested = Child("requested");

    public UdValue<bool> Requested { get; }
}

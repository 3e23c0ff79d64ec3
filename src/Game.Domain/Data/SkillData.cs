/*
 * Saves one skill's key, level and use request; its guid is the node's own key.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class SkillData : UdObject
{
    public SkillData(UdArgs args) : base(args)
    {
        Key = Child("key");
        // The stored key is lvl, not the property's name.
        BurstLvl = Child("lvl");
        UseRequested = Child("use_requested");
    }

    public string Guid => MyKey;
    public UdValue<string> Key { get; }
    public UdValue<ProtectedInt> BurstLvl { get; }
    public UdValue<bool> UseRequested { get; }
}

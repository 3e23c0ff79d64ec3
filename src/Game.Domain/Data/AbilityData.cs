/*
 * Saved state of one ability, with its cooldown and uses.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class AbilityData : UdObject
{
    public AbilityData(UdArgs args) : base(args)
    {
        Key = Child("key");
        SkillGuid = Child("skill_guid");
        Cooldown = Child("cooldown");
        Uses = Child("uses");
    }

    /// <summary>
    /// This is the entry's own key in its repo, while Key is a stored child value.
    /// </summary>
    public string Guid => MyKey;
    public UdValue<string> Key { get; }
    public UdValue<string> SkillGuid { get; }
    public UdLocalValue<BigDouble> Cooldown { get; }
    public UdLocalValue<BigDouble> Uses { get; }
}

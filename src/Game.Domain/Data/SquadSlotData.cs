/*
 * Saves one squad slot: its level, the hero in it and the amounts spent on enhancing it.
 */
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class SquadSlotData : UdObject
{
    public SquadSlotData(UdArgs args) : base(args)
    {
        Lvl = Child("lvl");
        HeroGuid = Child("hero_guid");
        CurrencySpentOnEnhancement = Child("currency_spend_on_enhancement");
    }

    public UdValue<ProtectedInt> Lvl { get; }
    /// <summary>
    /// Null when the slot has no hero.
    /// </summary>
    public UdValue<string?> HeroGuid { get; }
    public UdDictValue<BigDouble> CurrencySpentOnEnhancement { get; }
}

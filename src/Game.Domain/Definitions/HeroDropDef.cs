/*
 * Describes a drop of kind "hero", the tag under which a column of type DropDef can hold it; the
 * hero's key may be null.
 */
using Velmora.DirtyDataEditor;
using Velmora.DropSystem;
using Velmora.ExpressionParser;

namespace Game.Domain.Definitions;

[DDEObject, DDEImpl(typeof(DropDef), "hero")]
public sealed class HeroDropDef : DropDef
{
    [DDE("hero_key", null), KeyOf(typeof(HeroDef))] public string? heroKey;
    [DDE("legendary_chance", null)] public FormulaBigDouble? legendaryChance;
}

/*
 * Gives the tests one object with fields of many kinds, from numbers and formulas to collections
 * and a nested object, where a second attribute argument serves as the default.
 */
using Velmora.DirtyDataEditor;
using Velmora.ExpressionParser;
using Velmora.Numerics;

namespace Velmora.Foundation.Tests.DirtyDataEditor;

[DDEObject]
public class Weapon
{
    [DDE("key")] public string key = "";
    [DDE("damage")] public int damage;
    [DDE("reach", Reach.Far)] public Reach reach;
    /// <summary>
    /// The default is an int for a float field; `price` and `weight` likewise have defaults of
    /// another type than their own.
    /// </summary>
    [DDE("spread", 2)] public float spread;
    [DDE("price", 1.5f)] public BigDouble price;
    [DDE("max_level", null)] public int? maxLevel;
    [DDE("growth", null)] public FormulaBigDouble? growth;
    [DDE("levels", null)] public FormulaIntList? levels;
    [DDE("tags", DDE.Empty)] public List<string> tags = null!;
    [DDE("parts", DDE.Empty)] public Dictionary<string, Part> parts = null!;
    [DDE("stock", DDE.Empty)] public Part stock = null!;
}

public enum Reach
{
    Near,
    Far,
}

[DDEObject]
public class Part
{
    [DDE("weight", 3)] public double weight;
}

using Velmora.ExpressionParser;

namespace Game.Domain.Properties;

/// <summary>Numbers of the balance that belong to no single table. Those that are formulas can be read by every other formula.</summary>
public sealed class PropertiesModel : Model
{
    readonly LookupCollection<PropertyDef> propertiesDef;

    public PropertiesModel(Lifetime lifetime, LookupCollection<PropertyDef> propertiesDef, AppSharedNumberFormulaContext sharedFormulaContext) : base(lifetime)
    {
        this.propertiesDef = propertiesDef;
        var formulaContext = new FormulaContext<BigDouble>(lifetime, sharedFormulaContext);
        foreach (var def in propertiesDef.Items)
            if (def.property is { } formula)
                sharedFormulaContext.RegisterVariable(def.key, () => formula.Calc(formulaContext));
    }

    /// <summary>A value of a list; the last one serves all further places.</summary>
    public BigDouble Get(string key, int index)
    {
        var values = propertiesDef.Get(key).propertyList;
        return values[Math.Min(index, values.Count - 1)];
    }
}

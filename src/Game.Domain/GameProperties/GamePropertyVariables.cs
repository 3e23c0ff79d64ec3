using Velmora.ExpressionParser;
using Velmora.GameProperties;

namespace Game.Domain;

/// Makes the game's properties known to all formulas. Without it a formula that was read before its property was first set would never see it.
public sealed class GamePropertyVariables : Model
{
    public GamePropertyVariables(
        Lifetime lifetime, GamePropertiesModel properties, AppSharedFormulaContext formulas, AppSharedNumberFormulaContext numberFormulas) : base(lifetime)
    {
        foreach (var name in Names<BoolGamePropertyName>(typeof(GameProperties.Booleans)))
            formulas.RegisterVariable(name.Name, () => properties.Get(name) ? 1 : 0);
        foreach (var name in Names<IntGamePropertyName>(typeof(GameProperties.Ints)))
            formulas.RegisterVariable(name.Name, () => properties.Get(name));
        foreach (var name in Names<FloatGamePropertyName>(typeof(GameProperties.Float)))
            numberFormulas.RegisterVariable(name.Name, () => properties.Get(name));
    }

    static IEnumerable<T> Names<T>(Type group) => group.GetFields().Select(static field => (T)field.GetValue(null)!);
}

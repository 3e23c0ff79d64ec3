/*
 * Registers a formula variable for each field of the three GameProperties groups while the model
 * is constructed. The delegates ask GamePropertiesModel when they are called, so formulas see the
 * present value and not the one from registration.
 */
using Velmora.ExpressionParser;
using Velmora.GameProperties;

namespace Game.Domain;

/// <summary>Lets formulas read the default of a property that was never set: the saved game knows only the others.</summary>
public sealed class GamePropertyVariables : Model
{
    public GamePropertyVariables(
        Lifetime lifetime, GamePropertiesModel properties, AppSharedFormulaContext formulas, AppSharedNumberFormulaContext numberFormulas) : base(lifetime)
    {
        // Formulas work with numbers, so true is read as 1 and false as 0.
        foreach (var name in Names<BoolGamePropertyName>(typeof(GameProperties.Booleans)))
            formulas.RegisterVariable(name.Name, () => properties.Get(name) ? 1 : 0);
        foreach (var name in Names<IntGamePropertyName>(typeof(GameProperties.Ints)))
            formulas.RegisterVariable(name.Name, () => properties.Get(name));
        foreach (var name in Names<FloatGamePropertyName>(typeof(GameProperties.Float)))
            numberFormulas.RegisterVariable(name.Name, () => properties.Get(name));
    }

    /// <summary>
    /// GetValue(null) works only for static fields, and the cast throws if a public field of the
    /// group has another type.
    /// </summary>
    static IEnumerable<T> Names<T>(Type group) => group.GetFields().Select(static field => (T)field.GetValue(null)!);
}

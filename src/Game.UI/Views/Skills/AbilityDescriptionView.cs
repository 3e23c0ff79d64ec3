/*
 * Describes a skill at its level, with up to seven numbers for the texts to name. ForEachArgument
 * declares the same four variables for each index, and the two Write methods turn the present and
 * the next value into coloured markup. The state only supplies raw numbers and says whether less
 * is better.
 */
using Velmora.Numerics;

namespace Game.UI.Views.Skills;

public interface IAbilityDescriptionState
{
    string SkillKey { get; }

    bool WithBg { get; }

    int Lvl { get; }

    BigDouble GetArgValue(int index);

    /// <summary>The same one level further, or the same again.</summary>
    BigDouble GetNextArgValue(int index);

    bool GetArgIsPercent(int index);

    bool IsLessBetter(int index);
}

/// <summary>Its texts name the numbers arg0, arg1 and so on. They come with their colour and with what they will be, behind an arrow.</summary>
public sealed class AbilityDescriptionView : AutoView<IAbilityDescriptionState>
{
    const string POSITIVE_STYLE = "g";
    const string NEGATIVE_STYLE = "r";

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("skill_key", () => State.SkillKey, "ThrowGrenade"),
        this.Variable("lvl", () => State.Lvl, 3),
        .. ForEachArgument(index => this.Variable($"arg{index}_value", () => Write(index, 1), Write(14 + index, 16 + index, isBetter: true))),
        .. ForEachArgument(index => this.Variable($"arg{index}_percent", () => Write(index, 100), Write(30 + index, 35 + index, isBetter: true))),
        .. ForEachArgument(index => this.Variable($"arg{index}_is_percent", () => State.GetArgIsPercent(index))),
        .. ForEachArgument(index => this.Variable($"arg{index}_style", () => StyleOf(State.GetArgValue(index) >= 0), POSITIVE_STYLE)),
        this.Variable("with_bg", () => State.WithBg, true),
    ];

    /// <summary>
    /// The indexes run from 0 to 6 whatever the skill uses, so the state's methods have to answer
    /// for all seven.
    /// </summary>
    static IEnumerable<AutoViewVariableBinding> ForEachArgument(Func<int, AutoViewVariableBinding> declare) => Enumerable.Range(0, 7).Select(declare);

    static string StyleOf(bool isGood) => isGood ? POSITIVE_STYLE : NEGATIVE_STYLE;

    /// <summary>
    /// The unit is 1 for the plain form and 100 for the percent form, so 0.25 becomes 25.
    /// </summary>
    string Write(int index, int unit)
    {
        var (now, next) = (State.GetArgValue(index), State.GetNextArgValue(index));
        // A rise is good unless less is better: from 10 to 8 with IsLessBetter this is false !=
        // true, so good.
        return Write(now * unit, next * unit, next > now != State.IsLessBetter(index));
    }

    static string Write(BigDouble now, BigDouble next, bool isBetter)
    {
        var (shownNow, shownNext) = (BigString.ToString(now), BigString.ToString(next));
        // The texts are compared, not the numbers, so a change that the text does not show brings
        // no arrow. The colour then follows the sign, with 0 counted as positive.
        return shownNow == shownNext
            ? $"[c:{StyleOf(now >= 0)}]{shownNow}"
            : $"[c:white]{shownNow}[i:becomes][c:{StyleOf(isBetter)}]{shownNext}";
    }
}

using Engine.Reactive;
using Velmora.Numerics;

namespace Game.ECS.DynamicData;

public enum ValueEffectTypes
{
    Damage,
    DamageCritical,
    DamageSpecial,
    DamageHeadshot,
    Buff,
    SimpleText,
}

/// <summary>A number or a word that rises from where something happened. A simple text rises from a point of the canvas.</summary>
public sealed class ValueEffectDynamicData(Lifetime lifetime) : WorldUiDynamicData, IOneShotDynamicData
{
    public Atom<ValueEffectTypes> ValueEffectType { get; } = new(default, lifetime);

    public BigDouble Value { get; set; }

    /// <summary>The key of a buff, or a text as it stands.</summary>
    public string ValueText { get; set; } = "";

    /// <summary>From -1 to 1: how far to the left or right it stands, so that numbers in a row don't cover each other.</summary>
    public float Sway { get; set; }

    public bool IsPlayed { get; set; }
}

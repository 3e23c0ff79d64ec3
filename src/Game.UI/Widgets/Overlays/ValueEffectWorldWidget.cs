using Game.ECS.DynamicData;
using Game.UI.Views.Overlays;
using Velmora.Numerics;

namespace Game.UI.Widgets.Overlays;

public sealed class ValueEffectWorldWidget(ValueEffectDynamicData data) : DynamicDataWidget<ValueEffectDynamicData>(data);

sealed class ValueEffectWorldState : WorldOverlayState<ValueEffectWorldWidget, ValueEffectDynamicData>, IValueEffectWorldState
{
    public override WidgetViewReference View => Data.ValueEffectType.Value switch
    {
        ValueEffectTypes.Damage => UiConstants.Views.World.DamageEffectWorldView,
        ValueEffectTypes.DamageCritical => UiConstants.Views.World.DamageEffectWorldViewCritical,
        ValueEffectTypes.DamageSpecial => UiConstants.Views.World.DamageEffectWorldViewSpecial,
        ValueEffectTypes.DamageHeadshot => UiConstants.Views.World.DamageEffectHeadshotWorldView,
        ValueEffectTypes.Buff => UiConstants.Views.World.TextEffectWorldView,
        _ => UiConstants.Views.World.SimpleTextEffectWorldView,
    };

    public bool IsOnCanvas => Data.ValueEffectType.Value == ValueEffectTypes.SimpleText;

    public BigDouble Value => Data.Value;

    public string ValueText => Data.ValueText;

    public float Sway => Data.Sway;

    public void NotifyPlayed() => Data.IsPlayed = true;
}

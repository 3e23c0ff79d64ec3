using System.Numerics;
using Game.ECS.DynamicData;
using Game.UI.Views.Overlays;

namespace Game.UI.Widgets.Overlays;

/// <summary>Shows a data object of the battle. The object serves one thing after the other, and the widget's state stays with it all the while.</summary>
public abstract class DynamicDataWidget<TData>(TData data) : StatefulWidget where TData : IUiDynamicData
{
    public TData Data => data;
}

abstract class WorldOverlayState<TWidget, TData> : ViewState<TWidget>, IWorldOverlayState
    where TWidget : DynamicDataWidget<TData> where TData : WorldUiDynamicData
{
    // Far things get smaller, but no smaller than can be read. Views are drawn at the size that they have 15 metres away.
    const float DISTANCE_MODIFIER = 30;
    const float MIN_SCALE = 0.5f;
    const float BASE_SCALE = 1.5f;

    public virtual Vector3 WorldPos => Data.WorldPos;

    protected TData Data => Widget.Data;

    protected static float ScaleAt(float distance) => MathF.Max(DISTANCE_MODIFIER / (distance + DISTANCE_MODIFIER), MIN_SCALE) * BASE_SCALE;
}

using System.Numerics;
using Engine.Widgets;
using Game.ECS.DynamicData;
using Game.UI.Views.Overlays;
using Velmora;

namespace Game.UI.Widgets.Overlays;

/// Shows a data object of the battle. The object serves one thing after the other, and the widget's state stays with it all the while.
public abstract class OverlayWidget<TData>(TData data) : StatefulWidget where TData : IUiDynamicData
{
    public TData Data => data;
}

abstract class WorldOverlayState<TWidget, TData> : ViewState<TWidget>, IWorldOverlayState where TWidget : OverlayWidget<TData> where TData : WorldUiDynamicData
{
    // Far things get smaller, but no smaller than can be read. Views are drawn at the size that they have 15 metres away.
    const float HalfSizeDistance = 30;
    const float SmallestShare = 0.5f;
    const float NearestScale = 1.5f;

    public virtual Vector3 WorldPos => Data.WorldPos;

    protected TData Data => Widget.Data;

    protected static float ScaleAt(float distance) => MathF.Max(HalfSizeDistance / (distance + HalfSizeDistance), SmallestShare) * NearestScale;
}

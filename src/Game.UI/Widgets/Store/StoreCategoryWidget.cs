using Game.UI.Views.Store;

namespace Game.UI.Widgets.Store;

/// <summary>The heading of what the store has of a currency.</summary>
public sealed class StoreCategoryWidget(string categoryKey) : StatefulWidget
{
    public string CategoryKey => categoryKey;
}

sealed class StoreCategoryState : ViewState<StoreCategoryWidget>, IStoreCategoryState
{
    public override WidgetViewReference View => UiConstants.Views.Store.StoreCategory;

    public string CategoryKey => Widget.CategoryKey;
}

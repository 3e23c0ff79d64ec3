namespace Game.UI.Views.Store;

public interface IStoreCategoryState
{
    string CategoryKey { get; }
}

public sealed class StoreCategoryView : AutoView<IStoreCategoryState>
{
    protected override AutoViewVariableBinding[] Variables => [this.Variable("category_key", () => State.CategoryKey, "Gems")];
}

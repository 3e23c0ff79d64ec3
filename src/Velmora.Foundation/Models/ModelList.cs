using System.Collections;

namespace Velmora;

/// <summary>The live list of a collection's models. Walking it with foreach allocates nothing.</summary>
public sealed class ModelList<TModel>(List<TModel> models) : IReadOnlyList<TModel>
{
    /// <inheritdoc/>
    public int Count => models.Count;

    /// <inheritdoc/>
    public TModel this[int index] => models[index];

    /// <summary>Goes through the models in the order in which they were made.</summary>
    public List<TModel>.Enumerator GetEnumerator() => models.GetEnumerator();

    IEnumerator<TModel> IEnumerable<TModel>.GetEnumerator() => GetEnumerator();

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}

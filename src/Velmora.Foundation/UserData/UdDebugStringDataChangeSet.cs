using System.Text;

namespace Velmora.UserData;

/// <summary>Nothing in this game uses it. Lists changes for people:
/// " + currencies/list/gold/amount/ = 5" for what changed or came, " - currencies/list/gold/" for what went.</summary>
public sealed class UdDebugStringDataChangeSet : UdDataChangeSet
{
    readonly StringBuilder lines = new();

    /// <inheritdoc/>
    public override void Update(UdObjectBase node) => Append(" + ", node).Append(" = ").Append(node).Append('\n');

    /// <inheritdoc/>
    public override void Delete(UdObjectBase node) => Append(" - ", node).Append('\n');

    /// <summary>Forgets what was listed.</summary>
    public void Clear() => lines.Clear();

    /// <summary>The list so far, a line for each change.</summary>
    public string Stringify() => lines.ToString();

    StringBuilder Append(string sign, UdObjectBase node)
    {
        lines.Append(sign);
        foreach (var key in PathTo(node))
            lines.Append(key).Append('/');
        return lines;
    }
}

using Engine.Hosting;
using Engine.Scenes;

namespace Engine.Figures;

/// <summary>Keeps its object at a socket of the figure above it: a weapon in the hand, a flame at the muzzle.</summary>
public sealed class FigureSocket : FigureFollower
{
    bool isReported;

    /// <summary>The socket's name; without one it is the name of the object.</summary>
    public string Socket { get; set; } = "";

    /// <summary>Whether the figure may lack the socket. Otherwise a missing one is logged.</summary>
    public bool IsOptional { get; set; }

    /// <summary>Another object that is kept at the socket too, without hanging on the figure.</summary>
    public Transform? Companion { get; set; }

    internal override void Follow(Figure leader)
    {
        var name = Socket == "" ? Object.Name : Socket;
        if (!leader.TryGetSocket(name, out var position, out var rotation))
        {
            if (!IsOptional && !isReported)
                Log.Error($"Can't find bone - {name}: the figure of '{leader.Object}' has no such socket for '{Object}'");
            isReported = true;
            return;
        }
        Transform.Place(position, rotation);
        Companion?.Place(position, rotation);
    }
}

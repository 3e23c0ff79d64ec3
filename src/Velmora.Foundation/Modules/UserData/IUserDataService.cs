using Velmora.UserData;

namespace Velmora;

/// <summary>The saved game as commands see it.</summary>
public interface IUserDataService
{
    /// <summary>The tree of saved records with its transactions.</summary>
    UdRoot Root { get; }

    /// <summary>Writes the saved game. Refused while a transaction is open.</summary>
    void SaveUserData();
}

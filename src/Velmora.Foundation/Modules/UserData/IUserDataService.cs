using Velmora.UserData;

namespace Velmora;

/// <summary>The saved game as commands see it.</summary>
public interface IUserDataService
{
    /// <summary>The tree of saved records with its transactions.</summary>
    UdRoot Root { get; }

    /// <summary>What was given up when the game was loaded.</summary>
    SaveLoss Loss { get; }

    /// <summary>Whether a transaction has run that is not saved yet.</summary>
    bool HasChanged { get; }

    /// <summary>Whether the last try to save has failed.</summary>
    bool IsSaveFailing { get; }

    /// <summary>The start has worked with the game that was loaded, so that may become the backup. Before that, a damaged one is not even saved.</summary>
    void ConfirmStart();

    /// <summary>Writes the saved game. Refused while a transaction is open.</summary>
    void SaveUserData();
}

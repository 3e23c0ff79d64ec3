/*
 * Holds the one saved game in memory and moves it to and from its files. LoadOrCreateUserData has
 * to finish first, because the root, the check for changes and both saving methods use the
 * UserData that it sets. From then on SaveUserData writes on request and remembers which
 * transaction version was written. A game that was loaded as damaged is not written until
 * ConfirmStart lifts the doubt.
 */
using Engine.Hosting;
using Engine.Tasks;
using Velmora.Analytics;
using Velmora.UserData;

namespace Velmora.Modules.UserData;

/// <summary>Loads the saved game once and writes it whenever it is asked to.</summary>
sealed class UserDataService<T>(IAnalytics analytics, string folder, Func<UdArgs, T> factory) : IUserDataService where T : UdObject
{
    const int FolderAttempts = 6;

    readonly SaveFiles files = new(folder);
    /// <summary>
    /// Moves only after a save that did not throw, so after a failed one HasChanged still compares
    /// with the older version.
    /// </summary>
    int savedVersion;
    bool isInDoubt;

    public UdRoot<T> UserData { get; private set; } = null!;

    public UdRoot Root => UserData;

    public SaveLoss Loss => files.Loss;

    public bool HasChanged => Root.TransactionVersion != savedVersion;

    public bool IsSaveFailing { get; private set; }

    public async Task LoadOrCreateUserData()
    {
        await CreateUserDataDirectoryWithRetry();
        // Load reports each failure through the callback, which sends it to analytics. If no game
        // is found, a new one is made and stays in memory until a save is asked for.
        if (files.Load(factory, (source, error) => analytics.Send(new FailedToLoadUserDataAnalyticsEvent(source, error))) is { } found)
        {
            UserData = found;
            isInDoubt = found.State == UdDocumentState.Damaged;
            // The first save becomes the backup, which should hold the game as it was found, not as this run left it.
            SaveUserData();
        }
        else
            UserData = UdRoot.Create(factory);
    }

    public void ConfirmStart()
    {
        // The doubt has to be lifted before the save, which would otherwise return without
        // writing. The backup is allowed only after that.
        if (isInDoubt)
        {
            isInDoubt = false;
            SaveUserData();
        }
        files.AllowBackup();
    }

    public void SaveUserData()
    {
        if (Root.TryGetActiveTransaction(out var transaction))
        {
            Log.Error("UserData cannot be saved because transaction is opened: " + transaction);
            return;
        }
        // Saving signs the game, and the next start would take it for a whole one. A damaged game has to prove first that it can be played.
        if (isInDoubt)
            return;
        try
        {
            files.Save(Root);
            (savedVersion, IsSaveFailing) = (Root.TransactionVersion, false);
        }
        catch (IOException exception)
        {
            // In a row of failures only the first is logged, while analytics gets each one. A save
            // that works resets the flag.
            if (!IsSaveFailing)
                Log.Error("The game could not be saved: " + exception.Message);
            IsSaveFailing = true;
            analytics.Send(new FailedToSaveUserDataAnalyticsEvent(exception.Message));
        }
    }

    async Task CreateUserDataDirectoryWithRetry()
    {
        // Six attempts with a second after each of the first five, so the start fails after about
        // five seconds of waiting.
        for (var attempt = 1; ; attempt++)
            try
            {
                Directory.CreateDirectory(folder);
                return;
            }
            catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
            {
                if (attempt == FolderAttempts)
                    throw new StartFailedException($"The folder for saved games can't be made: {exception.Message}");
                Log.Error("Failed to create UserData folder");
                await Wait.RealSeconds(1);
            }
    }
}

sealed record FailedToLoadUserDataAnalyticsEvent(string Source, string Error) : IAnalyticsEvent
{
    public string Name => "user_data_load_failed";

    public AnalyticsArgCollection Args => new AnalyticsArgCollection().Add("source", Source).Add("error", Error);
}

sealed record FailedToSaveUserDataAnalyticsEvent(string Error) : IAnalyticsEvent
{
    public string Name => "user_data_save_failed";

    public AnalyticsArgCollection Args => new AnalyticsArgCollection().Add("error", Error);
}

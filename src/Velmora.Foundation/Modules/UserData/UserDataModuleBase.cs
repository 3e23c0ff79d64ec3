using System.Reflection;
using Engine.Hosting;
using Velmora.Analytics;
using Velmora.Boot;
using Velmora.Install;
using Velmora.UserData;

namespace Velmora.Modules.UserData;

/// <summary>Loads the saved game and provides its record, and each record that is a property of it. Writes the game whenever it may be about to end.</summary>
public abstract class UserDataModuleBase<T>(DataFolder data, Lifecycle lifecycle) : ScriptableModule, IScriptableModuleWithPriority where T : UdObject
{
    static readonly PropertyInfo[] AutoProvidedProperties =
        [.. typeof(T).GetProperties().Where(static property => property.PropertyType.IsAssignableTo(typeof(UdObject)))];

    /// <inheritdoc/>
    public int Priority => ScriptableModulePriority.Early;

    /// <inheritdoc/>
    public override void Setup(ModuleSetup module)
    {
        module.Provides<T>();
        module.Provides<IUserDataService>();
        module.ProvidesDynamic(static type => FindProperty(type) != null);
    }

    /// <inheritdoc/>
    public override async Task Install(Resolver resolver)
    {
        UserDataSetup.RegisterDefaultValue();
        var service = new UserDataService<T>(await resolver.Get<IAnalytics>(), data.File(SaveFiles.FolderName), CreateUserData);
        await service.LoadOrCreateUserData();
        App.Current.SetUserDataService(service);
        resolver.Register<IUserDataService>().To(service);
        resolver.Register<T>().To(service.UserData.Value);
        resolver.RegisterDynamic(type => FindProperty(type)?.GetValue(service.UserData.Value));
        SaveWheneverItMayEnd(service);
        await Install(resolver, service.UserData.Value);
    }

    /// <summary>Makes the record that holds the saved game.</summary>
    protected abstract T CreateUserData(UdArgs args);

    /// <summary>Installs what a game builds on its saved record.</summary>
    protected virtual Task Install(Resolver resolver, T userData) => Task.CompletedTask;

    static PropertyInfo? FindProperty(Type type) => Array.Find(AutoProvidedProperties, property => property.PropertyType == type);

    // Not bound to the application's lifetime: that may be over when the last save is due.
    void SaveWheneverItMayEnd(IUserDataService service)
    {
        void Save()
        {
            if (!service.Root.IsTransactionActive)
                service.SaveUserData();
        }

        lifecycle.PauseChanged += _ => Save();
        lifecycle.FocusLost += Save;
        lifecycle.Quitting += Save;
    }
}

/*
 * Supplies the root of the saved data: CreateUserData wraps the args it is given in a new
 * GameData.
 */
using Engine.Hosting;
using Velmora.Modules.UserData;
using Velmora.UserData;

namespace Game.Domain.Data;

public sealed class GameUserDataModule(DataFolder data, Lifecycle lifecycle) : UserDataModuleBase<GameData>(data, lifecycle)
{
    protected override GameData CreateUserData(UdArgs args) => new(args);
}

/*
 * Names the kinds of build as plain strings, which ScriptableModule.IsPlatformSupported compares,
 * case included, with the platform given to ScriptableModuleInstaller.Create.
 */
namespace Velmora.Install;

/// <summary>The kinds of build that modules can tell apart.</summary>
public static class GamePlatform
{
#pragma warning disable CS1591 // the names say it
    public const string Editor = "EDITOR";
    public const string AndroidDev = "ANDROID_DEV";
    public const string AndroidProd = "ANDROID_PROD";
    public const string IosDev = "IOS_DEV";
    public const string IosProd = "IOS_PROD";
    public const string SteamDev = "STEAM_DEV";
    public const string SteamProd = "STEAM_PROD";
}

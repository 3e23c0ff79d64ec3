namespace Velmora;

/// <summary>The navigators of the application.</summary>
public enum AppNavigatorType
{
    /// <summary>Shows every screen of the game.</summary>
    Root,

    /// <summary>Shows what lies over all screens: the tutorial's pointer, the lists of the developers.</summary>
    System,
}

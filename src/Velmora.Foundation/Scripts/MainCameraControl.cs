using Engine.Cameras;
using Engine.Hosting;
using Engine.Scenes;

namespace Velmora.Scripts;

/// <summary>Stops drawing the world while something covers the whole screen.</summary>
public static class MainCameraControl
{
    static readonly List<object> Disablers = [];
    static SceneTree scenes = null!;
    static Camera? disabled;

    /// <summary>Begins a game whose cameras stand in this tree.</summary>
    public static void Init(SceneTree tree)
    {
        if (Disablers.Count > 0)
            Log.Error("MainCameraControl.Disables is not empty");
        Disablers.Clear();
        (scenes, disabled) = (tree, null);
    }

    /// <summary>Switches the main camera off until nobody wants that any more.</summary>
    public static void AddDisabler(object owner)
    {
        if (Disablers.Contains(owner))
            return;
        if (Disablers.Count == 0 && Camera.FindMain(scenes) is { } main)
        {
            disabled = main;
            main.Enabled = false;
        }
        Disablers.Add(owner);
    }

    /// <summary>Switches the main camera on again, unless somebody else still wants it off.</summary>
    public static void RemoveDisabler(object owner)
    {
        if (!Disablers.Remove(owner) || Disablers.Count > 0 || disabled == null)
            return;
        disabled.Enabled = true;
        disabled = null;
    }
}

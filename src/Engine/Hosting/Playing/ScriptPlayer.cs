/*
 * Turns the steps of a script into pointer and back events on the host's input; other steps wait,
 * look for things, take pictures or log a place. Steps run strictly one after another. Targets go
 * through Find, which gives pixels, and the gestures are built on Send, which adds one event and
 * lets a frame pass. The last place sent outlives its step, so press, move and release can be
 * separate steps.
 */
using System.Globalization;
using Engine.Tasks;

namespace Engine.Hosting.Playing;

/// <summary>Plays a script through the same input events that the mouse makes.</summary>
public sealed class ScriptPlayer(GameHost host)
{
    // Screens need a moment to open; after this long a name is a mistake.
    const float UsualSearch = 10;

    /// <summary>
    /// The place of the last event, in pixels. Move starts from it and the release step uses it;
    /// before the first event it is (0, 0).
    /// </summary>
    Vector2 pointer;

    /// <summary>Plays all steps; the first that fails ends the script with an error that names its line.</summary>
    public async Task Play(PlayScript script)
    {
        foreach (var step in script.Steps)
            await Play(step);
    }

    async Task Play(PlayStep step)
    {
        switch (step.Verb)
        {
            case "tap":
                await Hold(await Find(step, 0), 0);
                break;
            case "hold":
                await Hold(await Find(step, 0), Seconds(step));
                break;
            case "drag":
                // Both ends are found before the press, so the second target can't be something
                // that only the press brings up.
                await Drag(await Find(step, 0), await Find(step, 1), Seconds(step));
                break;
            case "press":
                await Send(PointerAction.Press, await Find(step, 0));
                break;
            case "move":
                await Move(await Find(step, 0), Seconds(step));
                break;
            case "release":
                await Send(PointerAction.Release, pointer);
                break;
            case "back":
                host.Input.AddBack();
                await Wait.NextFrame();
                break;
            case "see":
                await Find(step, 0);
                break;
            case "await":
                await Find(step, 0, Seconds(step));
                break;
            case "wait":
                await Wait.RealSeconds(Seconds(step));
                break;
            case "shot":
                host.TakePicture(step.Arguments[0]);
                await Wait.NextFrame();
                break;
            case "where":
                TellPlace(step);
                break;
        }
    }

    /// <summary>
    /// A drag to its own start: Move repeats the same place until the time is up. With 0 seconds
    /// the release follows the press.
    /// </summary>
    Task Hold(Vector2 place, float seconds) => Drag(place, place, seconds);

    async Task Drag(Vector2 from, Vector2 to, float seconds)
    {
        await Send(PointerAction.Press, from);
        await Move(to, seconds);
        await Send(PointerAction.Release, to);
    }

    async Task Move(Vector2 to, float seconds)
    {
        var from = pointer;
        // The weight is the share of time left and falls from 1 to 0: going from x 0 to 100 in 2
        // seconds, 0.5 left gives 0.25 and so x 75. With 0 seconds the loop is skipped, so nothing
        // divides by zero.
        for (var end = host.Clock.UnscaledTime + seconds; host.Clock.UnscaledTime < end;)
            await Send(PointerAction.Move, Vector2.Lerp(to, from, (float)(end - host.Clock.UnscaledTime) / seconds));
        if (pointer != to)
            await Send(PointerAction.Move, to);
    }

    FrameWait Send(PointerAction action, Vector2 place)
    {
        pointer = place;
        host.Input.Add(new PointerEvent(action, place));
        return Wait.NextFrame();
    }

    /// <summary>
    /// A target such as '540,960' is a point in column units and returns at once, whatever is
    /// there. Other text is a name, looked up each frame until it appears or time runs out.
    /// </summary>
    async Task<Vector2> Find(PlayStep step, int argument, float longestSearch = UsualSearch)
    {
        var target = step.Arguments[argument];
        if (TryReadPoint(target, out var units))
            return new PortraitColumn(host.Screen.Size).ToScreen(units);

        for (var end = host.Clock.UnscaledTime + longestSearch; host.Clock.UnscaledTime < end; await Wait.NextFrame())
            if (host.FindOnScreen(target) is { } position)
                return position;
        throw new PlayFailedException($"{step.Place}: there is no '{target}' on the screen");
    }

    /// <summary>
    /// Looks only once, where Find would keep waiting.
    /// </summary>
    void TellPlace(PlayStep step)
    {
        var name = step.Arguments[0];
        var found = host.Scenes.Find(name) ?? throw new PlayFailedException($"{step.Place}: there is no '{name}' in the scene");
        var place = found.Transform.Position;
        Log.Info(string.Create(CultureInfo.InvariantCulture, $"{name} is at {place.X:0.0} {place.Y:0.0} {place.Z:0.0}"));
    }

    /// <summary>
    /// The time is the last argument, after two targets for a drag and one for a hold.
    /// </summary>
    static float Seconds(PlayStep step) => float.Parse(step.Arguments[^1], CultureInfo.InvariantCulture);

    static bool TryReadPoint(string text, out Vector2 point)
    {
        point = default;
        var comma = text.IndexOf(',');
        return comma > 0
            && float.TryParse(text.AsSpan(0, comma), CultureInfo.InvariantCulture, out point.X)
            && float.TryParse(text.AsSpan(comma + 1), CultureInfo.InvariantCulture, out point.Y);
    }
}

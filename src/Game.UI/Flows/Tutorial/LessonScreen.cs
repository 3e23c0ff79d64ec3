namespace Game.UI.Flows.Tutorial;

static class LessonScreen
{
    /// <summary>Points at something on a screen that a lesson has just opened. False if the player has closed the screen by then, and with it the lesson.</summary>
    internal static async Task<bool> PointOn(this FlowContext context, string screen, ShowTutorialPointerFlow pointer)
    {
        if (context.RootNavigator.TopmostRoute.Key != screen)
            return false;
        await context.InitiateFlow(pointer);
        return true;
    }
}

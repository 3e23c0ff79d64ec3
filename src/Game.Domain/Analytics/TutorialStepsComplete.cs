/*
 * All steps share one event name; the step_name argument tells them apart.
 */
using Velmora.Analytics;

namespace Game.Domain.Analytics;

public sealed record TutorialStepsComplete(string StepKey) : IAnalyticsEvent
{
    public string Name => "tutorial_step_complete";

    public AnalyticsArgCollection Args => new AnalyticsArgCollection().Add("step_name", StepKey);
}

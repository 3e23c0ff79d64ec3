/*
 * Names the places that a TutorialDef row can choose as its placement.
 */
namespace Game.Domain.Definitions;

public enum TutorialPlacement
{
    Hub,
    Location,
    MissionEnd,
}

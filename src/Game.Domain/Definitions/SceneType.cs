/*
 * Names the scene types; Startup is zero, although LocationDef defaults to Location.
 */
namespace Game.Domain.Definitions;

public enum SceneType
{
    Startup,
    Hub,
    Location,
    Tower,
    SpecialOrders,
    Stealth,
    StealthPuzzle,
}

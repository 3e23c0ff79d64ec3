namespace Game.UI.Flows.Hub;

/// Tells the player of every tab that has opened since he last looked.
public readonly record struct CheckMainTabUnlockShowFlow : IFlow;

namespace Game.ECS.Components.Input;

/// <summary>The trigger is held in this frame, by the player or by auto-aim.</summary>
public struct InputActivateMarker;

/// <summary>The trigger was let go in this frame.</summary>
public struct InputReleaseMarker;

public struct InputBlockedMarker;

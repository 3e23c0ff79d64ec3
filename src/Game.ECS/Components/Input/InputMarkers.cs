namespace Game.ECS.Components.Input;

/// The trigger is held in this frame, by the player or by auto-aim.
public struct InputActivateMarker;

/// The trigger was let go in this frame.
public struct InputReleaseMarker;

public struct InputBlockedMarker;

namespace Velmora.Modules.UserTracking;

/// <summary>Is there once the player has been asked about tracking. Whatever shows advertisements waits for it.</summary>
public interface IUserTrackingService;

namespace Velmora;

/// <summary>Marks the data of something that the interface shows over the world, such as a health bar.</summary>
public interface IUiDynamicData;

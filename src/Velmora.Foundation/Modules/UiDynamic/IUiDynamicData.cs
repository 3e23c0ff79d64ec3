namespace Velmora;

/// <summary>Marks the data of something in the world that the interface marks.</summary>
public interface IUiDynamicData;

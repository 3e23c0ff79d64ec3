namespace Engine.Widgets.Routes;

/// <summary>What a route is called, and what it does to the pages below it. Several routes may have the same name.</summary>
public sealed record RouteSettings(string Name, ModalType ModalType);

namespace Engine.Widgets.Routes;

/// <summary>What a page does to the pages below it.</summary>
public enum ModalType
{
    /// <summary>It covers them. They are not drawn once it has arrived.</summary>
    Fullscreen,

    /// <summary>They stay visible, but can't be touched.</summary>
    Popup,
}

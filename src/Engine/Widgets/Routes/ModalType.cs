namespace Engine.Widgets.Routes;

/// <summary>What a page does to the pages below it.</summary>
public enum ModalType
{
    /// <summary>The page covers those below it. They are not drawn once it has arrived.</summary>
    Fullscreen,

    /// <summary>The pages below stay visible, but can't be touched.</summary>
    Popup,
}

namespace Engine.Widgets.Routes;

/// <summary>A state that answers the back key while its page is the topmost one. Of several on a page, the outermost is asked first.</summary>
public interface IBackTarget
{
    /// <summary>False passes the key on.</summary>
    bool HandleBack();
}

/// <summary>A state with a close button. The back key does exactly what that button does.</summary>
public interface ICloseable : IBackTarget
{
    /// <summary>Whether the button is there now.</summary>
    bool CanClose => true;

    /// <summary>What the button does.</summary>
    void Close();

    bool IBackTarget.HandleBack()
    {
        if (!CanClose)
            return false;
        Close();
        return true;
    }
}

namespace Velmora.UI;

/// <summary>A binding that does something when its view begins or stops to show a state.</summary>
public interface IAutoViewListener
{
    /// <summary>The view has a state, and its variables have their values.</summary>
    void Activate();

    /// <summary>The view is about to lose its state. The variables still have their values.</summary>
    void Deactivate();
}

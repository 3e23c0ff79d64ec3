namespace Engine.Canvas.Sequences;

/// <summary>A step that changes how an element looks.</summary>
public abstract class ElementStep : TimedStep
{
    /// <summary>What changes; the element of the sequence when nothing is said.</summary>
    public Element? Element { get; set; }

    /// <summary>The element that changes, whether it was named or not.</summary>
    protected Element Changed => Element ?? Sequence.Element;

    private protected override void KeepLook() => Changed.KeepLook();
}

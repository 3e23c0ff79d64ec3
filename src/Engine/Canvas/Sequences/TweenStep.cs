namespace Engine.Canvas.Sequences;

/// <summary>Changes how an element looks. What is not set stays as it is.</summary>
public sealed class TweenStep : ElementStep
{
    /// <summary>How solid it is.</summary>
    public FromTo? Alpha { get; set; }

    /// <summary>Its size, both ways.</summary>
    public FromTo? Scale { get; set; }

    /// <summary>Its turn in degrees, against the clock.</summary>
    public FromTo? Rotation { get; set; }

    /// <summary>How far it is moved to the right.</summary>
    public FromTo? ShiftX { get; set; }

    /// <summary>How far it is moved up.</summary>
    public FromTo? ShiftY { get; set; }

    /// <summary>Its colour.</summary>
    public ColourFromTo? Tint { get; set; }

    /// <inheritdoc/>
    protected override void Show(float part)
    {
        var element = Changed;
        if (Alpha is { } alpha)
            element.Alpha = Math.Clamp(alpha.At(part), 0, 1);
        if (Scale is { } scale)
            element.Scale = new Vector2(scale.At(part));
        if (Rotation is { } rotation)
            element.Rotation = rotation.At(part);
        if (ShiftX is { } shiftX)
            element.Shift = element.Shift with { X = shiftX.At(part) };
        if (ShiftY is { } shiftY)
            element.Shift = element.Shift with { Y = shiftY.At(part) };
        if (Tint is { } tint)
            element.Tint = tint.At(part);
    }
}

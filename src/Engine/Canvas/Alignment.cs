namespace Engine.Canvas;

/// <summary>Where something stands in the room that is left over, as one reads: from the left, from the top.</summary>
public enum Alignment
{
    /// <summary>At the left or upper edge.</summary>
    Start,

    /// <summary>In the middle.</summary>
    Centre,

    /// <summary>At the right or lower edge.</summary>
    End,
}

static class AlignmentShare
{
    /// <summary>The part of the room left over that lies before the thing.</summary>
    public static float Of(this Alignment alignment, float room) => (int)alignment * 0.5f * room;
}

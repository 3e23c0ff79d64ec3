/*
 * Packs rectangles by keeping the skyline as steps that touch each other and together span the
 * page's width. TryTake tries a rectangle's left edge at the start of each step, LowestOver tells
 * how far down it must begin there, and Cover then works the taken area into the skyline. Among
 * equal heights the leftmost wins.
 */
namespace Engine.Canvas.Art;

/// <summary>Finds room on a square page. It knows the skyline: how far down the page is taken, from left to right.</summary>
sealed class AtlasPage(int size)
{
    readonly List<Step> skyline = [new Step(0, 0, size)];

    /// <summary>Takes the highest place that a rectangle fits into.</summary>
    public bool TryTake(int width, int height, out int left, out int top)
    {
        (left, top) = (0, size);
        var best = -1;
        for (var i = 0; i < skyline.Count && skyline[i].Left + width <= size; i++)
        {
            var y = LowestOver(i, width);
            if (y + height > size || y >= top)
                continue;
            (best, left, top) = (i, skyline[i].Left, y);
        }
        if (best < 0)
            return false;
        Cover(best, new Step(left, top + height, width));
        return true;
    }

    int LowestOver(int first, int width)
    {
        var lowest = 0;
        for (var i = first; width > 0; i++)
        {
            lowest = Math.Max(lowest, skyline[i].Top);
            width -= skyline[i].Width;
        }
        return lowest;
    }

    /// <summary>
    /// Removes the steps under the new one but keeps what sticks out on the right, so no gap opens:
    /// 100 by 50 on an empty page of 2048 leaves (0, 50, 100) and (100, 0, 1948).
    /// </summary>
    void Cover(int index, Step taken)
    {
        var right = taken.Left + taken.Width;
        while (index < skyline.Count && skyline[index].Left < right)
        {
            var covered = skyline[index];
            skyline.RemoveAt(index);
            var rest = covered.Left + covered.Width - right;
            if (rest > 0)
                skyline.Insert(index, new Step(right, covered.Top, rest));
            if (rest >= 0)
                break;
        }
        skyline.Insert(index, taken);
    }

    readonly record struct Step(int Left, int Top, int Width);
}

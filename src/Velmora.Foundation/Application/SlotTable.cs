namespace Velmora;

/// <summary>One object of each slot type, found without a search: every slot type owns a number, and the number is its place.</summary>
sealed class SlotTable
{
    static int count;

    object?[] slots = new object?[512];

    public TSlot Get<TSlot>() where TSlot : class, new()
    {
        var number = Number<TSlot>.Value;
        if (number >= slots.Length)
            Array.Resize(ref slots, number * 2);
        return (TSlot)(slots[number] ??= new TSlot());
    }

    // Registration knows its types only at run time.
    public object Get(Type slotType) =>
        GetType().GetMethod(nameof(Get), 1, [])!.MakeGenericMethod(slotType).Invoke(this, null)!;

    static class Number<TSlot>
    {
        public static readonly int Value = Interlocked.Increment(ref count);
    }
}

namespace Engine.Reactive;

/// <summary>Code that follows values for as long as a lifetime lasts. It runs once at once and then, after changes, when the frame comes to it: never inside the write. On an ended lifetime nothing happens.</summary>
public static class Reaction
{
    /// <summary>Runs an effect now, and again whenever something that it read has changed.</summary>
    public static void Run(Lifetime lifetime, Action effect) => new Effect(lifetime, effect).RunIfDue();

    /// <summary>Runs an effect with the input now, and again whenever the input has another value. What the effect itself reads is not followed.</summary>
    public static void OnChange<T>(Lifetime lifetime, Func<T> input, Action<T> effect) => new ChangeEffect<T>(lifetime, input, effect).RunIfDue();

    sealed class Effect(Lifetime lifetime, Action effect) : QueuedWork(lifetime)
    {
        public override string ToString() => $"Reaction in {CodePlace.Of(effect)}";

        private protected override void RunCode() => effect();
    }

    sealed class ChangeEffect<T>(Lifetime lifetime, Func<T> input, Action<T> effect) : QueuedWork(lifetime)
    {
        T last = default!;

        public override string ToString() => $"Reaction in {CodePlace.Of(effect)}";

        private protected override void RunCode()
        {
            var value = input();
            if (HasResult && EqualityComparer<T>.Default.Equals(last, value))
                return;
            last = value;
            using var _ = Untracked.Scope();
            effect(value);
        }
    }
}

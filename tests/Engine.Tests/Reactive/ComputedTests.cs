using System.Runtime.CompilerServices;
using Engine.Reactive;

namespace Engine.Tests.Reactive;

public class ComputedTests
{
    readonly List<string> runs = [];

    [Fact]
    public void A_value_is_computed_when_it_is_read_and_again_only_after_a_change()
    {
        var level = new Atom<int>(1);
        var power = Compute("power", () => level.Value * 10);
        Assert.Empty(runs);

        Assert.Equal(10, power.Value);
        Assert.Equal(10, power.Value);
        level.Value = 1;
        Assert.Equal(10, power.Value);
        Assert.Equal(["power"], runs);

        level.Value = 2;
        level.Value = 3;
        Assert.Equal(30, power.Value);
        Assert.Equal(["power", "power"], runs);
    }

    [Fact]
    public void A_diamond_recomputes_each_corner_once()
    {
        var level = new Atom<int>(1);
        var health = Compute("health", () => level.Value + 1);
        var damage = Compute("damage", () => level.Value + 2);
        var power = Compute("power", () => health.Value * damage.Value);
        Assert.Equal(6, power.Value);
        runs.Clear();

        level.Value = 2;

        Assert.Equal(12, power.Value);
        Assert.Equal(["health", "power", "damage"], runs);
    }

    [Fact]
    public void An_equal_result_stops_the_spread()
    {
        var health = new Atom<int>(100);
        var isAlive = Compute("alive", () => health.Value > 0);
        var text = Compute("text", () => isAlive.Value ? "alive" : "dead");
        var label = Compute("label", () => text.Value + "!");
        Assert.Equal("alive!", label.Value);
        runs.Clear();

        health.Value = 50;
        Assert.Equal("alive!", label.Value);
        Assert.Equal(["alive"], runs);

        health.Value = 0;
        Assert.Equal("dead!", label.Value);
        Assert.Equal(["alive", "alive", "text", "label"], runs);
    }

    [Fact]
    public void Only_what_the_last_run_read_counts()
    {
        var isArmed = new Atom<bool>(true);
        var ammo = new Atom<int>(5);
        var shots = Compute("shots", () => isArmed.Value ? ammo.Value : 0);
        Assert.Equal(5, shots.Value);
        isArmed.Value = false;
        Assert.Equal(0, shots.Value);
        runs.Clear();

        ammo.Value = 6;
        Assert.Equal(0, shots.Value);
        Assert.Empty(runs);

        isArmed.Value = true;
        Assert.Equal(6, shots.Value);
        ammo.Value = 7;
        Assert.Equal(7, shots.Value);
    }

    // The list is asked first, so an item that left it is never looked up again.
    [Fact]
    public void A_value_behind_a_condition_is_not_computed_once_the_condition_fails()
    {
        var items = new Atom<int>(1);
        var hasItem = Compute("has", () => items.Value > 0);
        var item = Compute("item", () => items.Value > 0 ? "sword" : throw new KeyNotFoundException());
        var label = Compute("label", () => hasItem.Value ? item.Value : "empty");
        Assert.Equal("sword", label.Value);
        runs.Clear();

        items.Value = 0;

        Assert.Equal("empty", label.Value);
        Assert.Equal(["has", "label"], runs);
    }

    [Fact]
    public void An_exception_reaches_every_reader_and_is_not_kept()
    {
        var divisor = new Atom<int>(0);
        var share = Compute("share", () => 100 / divisor.Value);
        var label = Compute("label", () => $"{share.Value} %");

        Assert.Throws<DivideByZeroException>(() => label.Value);
        Assert.Throws<DivideByZeroException>(() => label.Value);

        divisor.Value = 4;
        Assert.Equal("25 %", label.Value);
        divisor.Value = 0;
        Assert.Throws<DivideByZeroException>(() => label.Value);
        divisor.Value = 4;
        Assert.Equal("25 %", label.Value);
    }

    [Fact]
    public void A_reader_that_caught_an_exception_hears_of_the_recovery()
    {
        var divisor = new Atom<int>(4);
        var share = Compute("share", () => 100 / divisor.Value);
        var label = Compute("label", () =>
        {
            try
            {
                return $"{share.Value} %";
            }
            catch (DivideByZeroException)
            {
                return "none";
            }
        });
        Assert.Equal("25 %", label.Value);

        divisor.Value = 0;
        Assert.Equal("none", label.Value);
        divisor.Value = 4;
        Assert.Equal("25 %", label.Value);
    }

    [Fact]
    public void A_value_that_needs_itself_is_an_error_that_names_it()
    {
        Computed<int>? second = null;
        var first = new Computed<int>(Lifetime.Eternal, () => second!.Value);
        second = new Computed<int>(Lifetime.Eternal, () => first.Value);

        var error = Assert.Throws<InvalidOperationException>(() => first.Value);

        Assert.Contains($"{nameof(ComputedTests)}.{nameof(A_value_that_needs_itself_is_an_error_that_names_it)}", error.Message);
    }

    // Models make missing records while they are read.
    [Fact]
    public void A_value_that_changes_what_it_read_settles_and_stays_connected()
    {
        var records = new Atom<int>(0);
        var count = Compute("count", () =>
        {
            if (records.Value == 0)
                records.Value = 1;
            return records.Value;
        });
        var label = Compute("label", () => $"{count.Value} records");

        Assert.Equal("1 records", label.Value);
        Assert.Equal("1 records", label.Value);
        runs.Clear();
        Assert.Equal("1 records", label.Value);
        Assert.Empty(runs);

        records.Value = 2;
        Assert.Equal("2 records", label.Value);
    }

    [Fact]
    public void Invalidate_speaks_without_a_change()
    {
        var names = new Atom<List<string>>(["Ann"]);
        var count = Compute("count", () => names.Value.Count);
        Assert.Equal(1, count.Value);

        names.Value.Add("Bob");
        Assert.Equal(1, count.Value);
        names.Invalidate();
        Assert.Equal(2, count.Value);

        names.Value.Add("Cleo");
        count.Invalidate();
        Assert.Equal(3, count.Value);
    }

    [Fact]
    public void A_deactivated_value_comes_back_with_the_next_read_and_its_readers_with_it()
    {
        var level = new Atom<int>(1);
        var power = Compute("power", () => level.Value * 10);
        var label = Compute("label", () => $"{power.Value}");
        Assert.Equal("10", label.Value);

        power.Deactivate();
        level.Value = 2;

        Assert.Equal("20", label.Value);
        level.Value = 3;
        Assert.Equal("30", label.Value);
    }

    [Fact]
    public void Untracked_reads_are_not_followed_even_after_an_exception_inside()
    {
        var level = new Atom<int>(1);
        var bonus = new Atom<int>(1);
        var power = Compute("power", () =>
        {
            try
            {
                using var outer = Untracked.Scope();
                using (Untracked.Scope())
                    bonus.Value.ToString();
                throw new InvalidOperationException($"{bonus.Value}");
            }
            catch (InvalidOperationException)
            {
                return level.Value;
            }
        });
        _ = power.Value;
        runs.Clear();

        bonus.Value = 2;
        _ = power.Value;
        Assert.Empty(runs);

        level.Value = 2;
        Assert.Equal(2, power.Value);
    }

    [Fact]
    public void A_value_that_outlives_its_readers_does_not_keep_them()
    {
        var level = new Atom<int>(1);

        var reader = ReadForAWhile(level);
        GC.Collect();

        Assert.False(reader.IsAlive);
        level.Value = 2;
    }

    // Its locals would keep the reader alive in the test itself.
    [MethodImpl(MethodImplOptions.NoInlining)]
    static WeakReference ReadForAWhile(Atom<int> level)
    {
        using var screen = Lifetime.Eternal.CreateNested();
        var label = new Computed<string>(screen.Lifetime, () => $"{level.Value}");
        _ = label.Value;
        return new WeakReference(label);
    }

    // A long random play with failures: whatever is read must be what a fresh computation gives at that moment.
    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Cached_values_are_always_what_a_fresh_computation_gives(int seed)
    {
        using var game = Lifetime.Eternal.CreateNested();
        var random = new Random(seed);
        var atoms = Enumerable.Range(0, 8).Select(i => new Atom<int>(i)).ToArray();
        var computed = new List<Computed<int>>();
        var cached = new List<Func<int>>(atoms.Select<Atom<int>, Func<int>>(atom => () => atom.Value));
        var fresh = new List<Func<int>>(cached);
        for (var i = 0; i < 40; i++)
        {
            var (condition, yes, no, divisor) = (random.Next(cached.Count), random.Next(cached.Count), random.Next(cached.Count), random.Next(1, 6));
            int Choose(List<Func<int>> from) => from[condition]() % divisor == 0 ? 20 / from[yes]() : from[no]() + 1;
            var value = new Computed<int>(game.Lifetime, () => Choose(cached));
            computed.Add(value);
            cached.Add(() => value.Value);
            fresh.Add(() => Choose(fresh));
        }
        var seen = new int?[cached.Count];
        for (var i = 0; i < seen.Length; i++)
        {
            var index = i;
            Reaction.Run(game.Lifetime, () => seen[index] = Try(cached[index]));
        }

        for (var step = 0; step < 3000; step++)
        {
            atoms[random.Next(atoms.Length)].Value = random.Next(10);
            if (step % 20 == 0)
                computed[random.Next(computed.Count)].Deactivate();
            var index = random.Next(cached.Count);
            Assert.Equal(Try(fresh[index]), Try(cached[index]));
            if (step % 5 != 0)
                continue;
            ReactionQueue.Flush();
            Assert.Equal(fresh.Select(Try), seen);
        }

        static int? Try(Func<int> read)
        {
            try
            {
                return read();
            }
            catch (DivideByZeroException)
            {
                return null;
            }
        }
    }

    Computed<T> Compute<T>(string name, Func<T> compute) => new(Lifetime.Eternal, () =>
    {
        runs.Add(name);
        return compute();
    });
}

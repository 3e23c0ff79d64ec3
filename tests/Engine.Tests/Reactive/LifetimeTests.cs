using Engine.Reactive;

namespace Engine.Tests.Reactive;

public class LifetimeTests
{
    readonly List<string> ended = [];

    [Fact]
    public void Everything_ends_in_reverse_order_and_nested_lifetimes_in_their_place()
    {
        var screen = Lifetime.Eternal.CreateNested();
        screen.Lifetime.Register(() => ended.Add("first"));
        var item = screen.Lifetime.CreateNested().Lifetime;
        item.Register(() => ended.Add("item's first"));
        item.Register(() => ended.Add("item's last"));
        screen.Lifetime.Register(() => ended.Add("last"));

        screen.Dispose();
        screen.Dispose();

        Assert.Equal(["last", "item's last", "item's first", "first"], ended);
        Assert.True(item.IsDisposed);
    }

    [Fact]
    public void A_nested_lifetime_can_end_alone_and_does_not_end_again_with_its_parent()
    {
        var screen = Lifetime.Eternal.CreateNested();
        var item = screen.Lifetime.CreateNested();
        item.Lifetime.Register(() => ended.Add("item"));

        item.Dispose();
        Assert.False(screen.Lifetime.IsDisposed);
        screen.Dispose();

        Assert.Equal(["item"], ended);
    }

    [Fact]
    public void A_failure_is_logged_and_the_rest_ends_all_the_same()
    {
        using var log = new WrittenLog();
        var screen = Lifetime.Eternal.CreateNested();
        screen.Lifetime.Register(() => ended.Add("first"));
        screen.Lifetime.Register(() => throw new InvalidOperationException("stuck"));

        screen.Dispose();

        Assert.Equal(["first"], ended);
        Assert.Equal("stuck", Assert.Single(log.Lines).Exception!.Message);
    }

    [Fact]
    public void What_is_bound_too_late_ends_at_once()
    {
        var screen = Lifetime.Eternal.CreateNested();
        screen.Dispose();

        screen.Lifetime.Register(() => ended.Add("action"));

        Assert.Equal(["action"], ended);
        Assert.True(screen.Lifetime.CreateNested().Lifetime.IsDisposed);
    }

    [Fact]
    public void A_closing_action_can_still_read_the_values_made_before_it()
    {
        var screen = Lifetime.Eternal.CreateNested();
        var selected = new Atom<int>(1, screen.Lifetime);
        var next = new Computed<int>(screen.Lifetime, () => selected.Value + 1);
        screen.Lifetime.Register(() => ended.Add($"{selected.Value} {next.Value}"));

        screen.Dispose();

        Assert.Equal(["1 2"], ended);
        Assert.Throws<ObjectDisposedException>(() => selected.Value);
        Assert.Throws<ObjectDisposedException>(() => next.Value);
    }
}

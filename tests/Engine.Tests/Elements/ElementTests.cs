/*
 * Checks the life of elements and their behaviours, and the layout and coordinates of a canvas.
 * For the life, a Probe writes each turn it gets into the shared list, and the tests compare the
 * order of the entries. For the layout, the tests run a frame first, because frames and positions
 * are read after it.
 */
using System.Numerics;
using Engine.Canvas;

namespace Engine.Tests.Elements;

public sealed class ElementTests
{
    readonly PlayedCanvas canvas = new();
    readonly List<string> seen = [];

    [Fact]
    public void A_behaviour_works_while_everything_around_it_is_there()
    {
        var page = new Element();
        var card = page.Add(new Element());
        card.Add(new Probe(seen));
        // The page is not on a canvas yet, so the probe is added but not switched on.
        Assert.Equal(["added"], seen);

        canvas.Root.Add(page);
        page.IsShown = false;
        // The card is hidden inside a page that is already hidden, so nothing is told. Showing the
        // page alone then does not switch the probe on.
        card.IsShown = false;
        page.IsShown = true;
        Assert.Equal(["added", "on", "off"], seen);

        // Showing the card gives "on", moving the page to another parent "off" and "on", and
        // disabling the probe "off". Destroying it then adds "destroyed" without a second "off".
        card.IsShown = true;
        canvas.Root.Column.Add(page);
        card.Get<Probe>()!.IsEnabled = false;
        page.Destroy();
        Assert.Equal(["added", "on", "off", "on", "off", "on", "off", "destroyed"], seen);
    }

    [Fact]
    public void What_goes_in_an_update_has_no_more_turns_and_what_comes_has_its_first_in_the_next_frame()
    {
        var second = new Element();
        canvas.Root.Add(new Element()).Add(new Probe(seen)
        {
            Updating = () =>
            {
                // This one has its turn before the second. Removing the second must cost it its
                // turn in this very frame, and the newcomer must wait for the next.
                second.Remove();
                canvas.Root.Add(new Element()).Add(new Probe(seen) { Updating = () => seen.Add("third") });
            },
        });
        canvas.Root.Add(second).Add(new Probe(seen) { Updating = () => seen.Add("second") });
        // Drops the entries of the set-up.
        seen.Clear();

        canvas.Frame();
        Assert.Equal(["off", "added", "on"], seen);

        canvas.Frame();
        // The first probe adds another newcomer in every frame, so the list holds more than
        // "third" and is not compared as a whole.
        Assert.Contains("third", seen);
        Assert.DoesNotContain("second", seen);
    }

    [Fact]
    public void What_ends_itself_when_its_page_goes_does_not_keep_its_neighbour_awake()
    {
        var page = canvas.Root.Add(new Element());
        var notice = page.Add(new Element());
        // The notice destroys itself while the page is still telling its children. The last "off"
        // shows that the neighbour is not skipped when the one before it drops out.
        notice.Add(new Probe(seen) { Leaving = notice.Destroy });
        page.Add(new Element()).Add(new Probe(seen));
        seen.Clear();

        page.IsShown = false;

        Assert.Equal(["off", "destroyed", "off"], seen);
    }

    /// <summary>
    /// The canvas has at least 1080 by 1920 units. A window of 960 by 960 is doubled for its
    /// height, leaving (1920 - 1080) / 2 = 420 beside the column; 540 by 1200 is doubled for its
    /// width.
    /// </summary>
    [Theory]
    [InlineData(1080, 1920, 0, 1080, 1920)]
    [InlineData(960, 960, 420, 1920, 1920)] // wide: the column stands in the middle
    [InlineData(540, 1200, 0, 1080, 2400)]
    public void The_column_stays_in_the_middle_of_any_window(float width, float height, float left, float units, float unitsHigh)
    {
        canvas.Window = new Vector2(width, height);
        canvas.Frame();

        Assert.Equal(new Vector2(units, unitsHigh), canvas.Root.Frame.Size);
        Assert.Equal(new Rect(left, 0, 1080, unitsHigh), canvas.Root.Column.Frame);
    }

    [Fact]
    public void A_picture_can_fly_to_a_place_on_the_canvas_from_inside_a_turned_and_scaled_parent()
    {
        var parent = canvas.Root.Add(Box.At(300, 400, 100, 100));
        (parent.Scale, parent.Rotation) = (new Vector2(2), 90);
        var coin = parent.Add(Box.Sized(20, 20));
        canvas.Frame();

        // Setting the place has to undo the parent's turn and scale. Reading it back goes the
        // other way, so both directions are checked.
        coin.CanvasPosition = new Vector2(700, 800);

        Assert.True(Vector2.Distance(new Vector2(700, 800), coin.CanvasPosition) < 0.01f);
        // In the coin's own measure, which starts at its lower left corner, the middle of 20 by 20
        // is 10, 10.
        Assert.True(Vector2.Distance(new Vector2(10, 10), coin.FromCanvas(coin.CanvasPosition)) < 0.01f);
    }

    sealed class Probe(List<string> seen) : ElementBehaviour, ICanvasUpdate
    {
        public Action? Updating { get; init; }

        public Action? Leaving { get; init; }

        public void Update(float seconds) => Updating?.Invoke();

        protected override void OnAdded() => seen.Add("added");

        protected override void OnEnabled() => seen.Add("on");

        protected override void OnDisabled()
        {
            // Written before the action runs, so that a destruction in it appears after the "off".
            seen.Add("off");
            Leaving?.Invoke();
        }

        protected override void OnDestroyed() => seen.Add("destroyed");
    }
}

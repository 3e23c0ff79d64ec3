using System.Numerics;
using Engine.Canvas;
using Engine.Hosting;
using Engine.Reactive;
using Engine.Widgets;
using Engine.Widgets.Layout;
using Game.UI.Views.Buttons;
using Game.UI.Views.Currencies;
using Game.UI.Views.Drops;
using Game.UI.Widgets.Buttons;
using Game.UI.Widgets.Currencies;
using Game.UI.Widgets.Drops;
using Game.UI.Widgets.Summons;
using Velmora;
using Velmora.DropSystem;
using Velmora.Numerics;
using UiViews = Game.UI.UiConstants.Views;

namespace Game.Tests.UI;

public sealed class KitViewTests : IDisposable
{
    static readonly List<string> Heard = [];

    readonly PlayedInterface played = new();

    public KitViewTests()
    {
        Heard.Clear();
        played.States.Register(typeof(CostButtonWidget), () => new TestCostButtonState());
        played.States.Register(typeof(CurrencyCostWidget), () => new TestCurrencyCostState());
        played.States.Register(typeof(CurrencyWidget), () => new TestCurrencyState());
        played.States.Register(typeof(DropWidget), () => new TestDropState());
    }

    public void Dispose()
    {
        RandomUtils.Source = Random.Shared;
        played.Dispose();
        Assert.Empty(played.Errors);
    }

    [Fact]
    public void A_popup_that_closes_under_the_finger_ends_the_hold()
    {
        played.Show(new Container(MakeCostButton()));
        played.Press(played["extraCostsPanel"]);
        played.Wait(0.5);
        played.Show(null);
        played.Lift();
        played.Wait(1);
        Assert.Equal(["hold", "release"], Heard);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Only_a_summoned_reward_flies_from_the_box_to_its_place(bool isSummoned)
    {
        RandomUtils.Source = new Random(1); // it flies in a bow that differs each time
        var (box, home) = (new Vector2(100, 200), PortraitColumn.Size / 2);
        SummonDropMenuWidget.DeattractorPosition = box;
        played.Show(new Container(new DropPlaceholderWidget("hero") { IsSummonDrop = isSummoned, ViewReference = UiViews.Drops.SummonDropPlaceholder }));
        played.Wait(0.05);
        var start = isSummoned ? box : home;
        Assert.True(Vector2.Distance(start, played["pivot"].CanvasPosition) < Vector2.Distance(box, home) / 3);

        played.Wait(0.5);
        Assert.Equal(0, Vector2.Distance(home, played["pivot"].CanvasPosition), tolerance: 0.01f);
        Assert.Equal(1, played["pivot"].Alpha);
    }

    [Fact]
    public void A_button_that_can_no_longer_be_paid_ends_the_hold()
    {
        played.Show(new Container(MakeCostButton()));
        played.Press(played["extraCostsPanel"]);
        played.Wait(0.5);
        played.Show(new Container(MakeCostButton(isInteractable: false)));
        played.Wait(1);
        played.Lift();
        Assert.Equal(["hold", "release"], Heard);
    }

    [Fact]
    public void Three_prices_fit_on_a_button()
    {
        var costs = new Dictionary<string, BigDouble> { ["Bucks"] = 18_400, ["Protein"] = 125_000, ["Gems"] = 250 };
        played.Show(new Container(new CostButtonWidget("POPUP_BTN_LEVEL_UP", costs)
        {
            ViewReference = UiViews.Heroes.HeroLevelUpCostBtn,
            CostCurrencyViewReference = UiViews.Currencies.CurrencyCostBig,
            CostsAxisCount = 3,
        }));
        played.Wait(0.1);
        // The line is centred, so a long one begins to the left of its panel.
        Assert.InRange(played["content"].ToCanvas.Translation.X - played["extraCostsPanel"].ToCanvas.Translation.X, 0, 60);
    }

    [Fact]
    public void A_cost_is_as_wide_as_its_numbers_but_never_narrower_than_designed()
    {
        float WidthOf(BigDouble cost)
        {
            played.Show(new RowWidget(new CurrencyCostWidget("Bucks", cost)));
            played.Wait(0.1);
            return played["content"].Parent!.Frame.Width;
        }

        Assert.Equal(130, WidthOf(1));
        Assert.InRange(WidthOf(BigDouble.Parse("45.7E84")), 150, 260);
        Assert.Equal(130, WidthOf(1));
    }

    [Fact]
    public void The_main_currencies_stand_at_the_right_end_of_a_header()
    {
        played.Show(new CurrenciesHeaderWidget());
        Assert.Equal("Bucks Boosters Gems", string.Join(' ', Heard.Distinct()));
        var last = played.Canvas.Column;
        while (last.Children.Count > 0 && last.Get<CurrencyView>() == null)
            last = last.Children[^1];
        Assert.Equal(PortraitColumn.Size.X, last.Frame.Width + last.ToCanvas.Translation.X, 0.1f);
    }

    [Fact]
    public void A_reward_reveals_itself_at_its_time_and_only_once()
    {
        var drop = new DropWidget(Drop.Int("currency", "Gems", 25)) { ActivationTime = (float)played.Clock.UnscaledTime + 0.5f };
        played.Show(new Container(drop));
        played.Wait(0.4);
        Assert.Equal(0, played["card"].Alpha);
        played.Wait(0.4);
        Assert.Equal((1f, 1f), (played["card"].Alpha, played["card"].Scale.X));
    }

    static CostButtonWidget MakeCostButton(bool isInteractable = true) => new("POPUP_BTN_LEVEL_UP", new Dictionary<string, BigDouble> { ["Bucks"] = 10 })
    {
        Interactable = isInteractable,
        ViewReference = UiViews.Heroes.HeroLevelUpCostBtn,
        OnBuy = () => Heard.Add("buy"),
        OnHold = () => Heard.Add("hold"),
        OnRelease = () => Heard.Add("release"),
    };

    sealed class TestCostButtonState : ViewState<CostButtonWidget>, ICostButtonState
    {
        readonly ChildState costs;

        public TestCostButtonState() => costs = CreateChild(() => new GridFlow(Widget.Costs.Select(cost => new CurrencyCostWidget(cost.Key, cost.Value)
        {
            ViewReference = Widget.CostCurrencyViewReference,
        }))
        {
            MaxPerLine = Widget.CostsAxisCount,
            Align = Alignment.Centre,
            VerticalAlign = Alignment.Centre,
            Gap = 16,
            Fills = true,
        });

        public override WidgetViewReference View => Widget.ViewReference;

        public bool Interactable => Widget.Interactable;

        public string ButtonKey => Widget.ButtonKey;

        public string PrimaryCurrencyKey => "Bucks";

        public BigDouble PrimaryCurrencyAmount => 10;

        public BigDouble PrimaryCostAmount => 10;

        public IState ExtraCostsState => costs;

        public bool CanHold => Widget.OnHold != null;

        public void Buy() => Widget.OnBuy?.Invoke();

        public void Hold() => Widget.OnHold?.Invoke();

        public void Release() => Widget.OnRelease?.Invoke();
    }

    sealed class TestCurrencyCostState : ViewState<CurrencyCostWidget>, ICurrencyCostState
    {
        readonly Atom<float> preferredWidth = new(0);

        public override WidgetViewReference View => Widget.ViewReference;

        public string CurrencyKey => Widget.CurrencyKey;

        public BigDouble CurrentValue => 128_000;

        public BigDouble CostValue => Widget.Cost;

        public float PreferredWidth
        {
            get => preferredWidth.Value;
            set => preferredWidth.Value = value;
        }

        protected override WidgetSize CalculateSize() => WidgetSize.Fixed(PreferredWidth, base.CalculateSize().MaxHeight);
    }

    sealed class TestCurrencyState : ViewState<CurrencyWidget>, ICurrencyState
    {
        public override WidgetViewReference View => Widget.ViewReference;

        public string CurrencyKey
        {
            get
            {
                Heard.Add(Widget.CurrencyKey);
                return Widget.CurrencyKey;
            }
        }

        public BigDouble Amount => 10;

        public void OpenInfo() { }
    }

    sealed class TestDropState : ViewState<DropWidget>, IDropState
    {
        public override WidgetViewReference View => UiViews.Drops.CurrencyDrop;

        public string DropType => "currency";

        public string ItemKey => Widget.Drop.ItemKey;

        public BigDouble DoubleAmount => Widget.Drop.IntAmount;

        public int Amount => Widget.Drop.IntAmount;

        public int Count => Widget.Count;

        public float ActivationTime => Widget.ActivationTime;

        public string DropRarity => "Rare";

        public string HeroDropRole => "Damage";

        public int HeroTier => 3;

        public bool FirstInit { get; set; } = true;

        public void OpenDropInfo() { }
    }
}

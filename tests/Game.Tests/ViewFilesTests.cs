using System.Reflection;
using System.Text.RegularExpressions;
using Engine.Assets;
using Engine.Canvas;
using Engine.Canvas.Sequences;
using Engine.Hosting;
using Engine.ViewBinding;
using Engine.Widgets;
using Game.Domain;
using Velmora.Localization;
using Velmora.UI;
using Velmora.UI.CurrencyFly;
using UiViews = Game.UI.UiConstants.Views;

namespace Game.Tests;

[Trait("Checks", "Content")]
public sealed class ViewFilesTests : IDisposable
{
    static readonly BindingFlags Fields = BindingFlags.Static | BindingFlags.Public;

    readonly AssetStore assets = GameContent.Open();
    readonly List<string> faults = [];

    public ViewFilesTests() => Log.Written += Hear;

    public void Dispose() => Log.Written -= Hear;

    [Fact]
    public void Every_view_can_be_looked_at_and_its_texts_are_written()
    {
        var texts = assets.Addresses("Localizations").SelectMany(address => assets.Load<LocalizationPage>(address).Tables.First(table => table.Lang == LocalizationService.KeyLanguage).Values).ToHashSet();
        foreach (var address in ViewAsset.AddressesIn(assets))
            try
            {
                var view = assets.Load<ViewAsset>(address);
                foreach (var sample in view.Samples.Append(null))
                    Show(view, sample);
                faults.AddRange(view.LocalizationKeys
                    .Where(key => key.EndsWith('*') ? !texts.Any(text => text.StartsWith(key[..^1], StringComparison.Ordinal)) : !texts.Contains(key))
                    .Select(key => $"{Faults.PlaceOf(address + ".xml", key.TrimEnd('*'))}: there is no text '{key}'{Suggestion.For(key, texts)}"));
            }
            catch (ContentException fault)
            {
                faults.Add(fault.Message);
            }
        Faults.AssertNone(faults.Distinct());
    }

    [Fact]
    public void Every_view_file_stands_at_an_address_that_the_game_knows()
    {
        var known = typeof(UiViews).GetNestedTypes().Append(typeof(UiViews))
            .SelectMany(family => family.GetFields(Fields).Where(field => field.FieldType == typeof(WidgetViewReference)))
            .Select(field => ((WidgetViewReference)field.GetValue(null)!).Address)
            .Append(UiViews.Quests.QuestMenuContent.Address)
            .Append(CoreConstants.Prefabs.DOUBLE_TAP_EFFECT)
            .Append(CurrencyFlyAnimation.Simple.UsualParticle)
            .Concat(Regex.Matches(assets.Load<TextAsset>("Configs/main/weapons").Text, "crosshair_prefab: \"(.+)\"").Select(row => row.Groups[1].Value))
            .ToHashSet();
        var lost = ViewAsset.AddressesIn(assets).Where(address => !known.Contains(address) && address is not ("ui/PRELOADER" or "ui/Advertisement"));
        Faults.AssertNone(lost.Select(address => $"content/{address}.xml: the code has no name for this view in UiConstants.Views{Suggestion.For(address, known)}"));
    }

    [Fact]
    public void Every_event_of_a_view_is_raised_by_one_of_its_files()
    {
        // The button with the price asks for these two, and the cross of the menu around the tab for the third.
        string[] askedElsewhere = ["ItemReRollMenuView.re_roll", "ItemUpgradeMenuView.upgrade", "HeroConditionBuffsTabView.close"];
        var families = from address in ViewAsset.AddressesIn(assets)
                       let file = assets.Load<ViewAsset>(address)
                       let view = file.Create().Get<ViewContext>()!
                       group (address, file, view) by view.GetType().Name;
        foreach (var family in families)
        {
            var (address, _, view) = family.First();
            var offered = Enumerable.Range(0, view.EventCount).Select(i => view.GetEvent(i).Name);
            faults.AddRange(offered.Except(family.SelectMany(one => one.file.Events)).Select(name => $"{family.Key}.{name}").Except(askedElsewhere)
                .Select(lost => $"content/{address}.xml(1): nothing raises {lost}"));
        }
        Faults.AssertNone(faults);
    }

    [Fact]
    public void A_view_that_is_used_again_looks_like_a_new_one_whatever_has_played_in_it()
    {
        foreach (var address in ViewAsset.AddressesIn(assets))
        {
            var file = assets.Load<ViewAsset>(address);
            var view = new WidgetViewReference(address, () => file.Create().Get<IView>()!);
            foreach (var sample in file.Samples.Append(null))
            {
                var untouched = file.Create();
                if (untouched.Get<IView>() is not AutoView)
                    continue;
                untouched.Get<AutoView>()!.ShowPreview(sample);
                var stock = new ViewStock();
                stock.Prepare(view, 1, used => PlayAll(used, sample));
                stock.Prepare(view, 1, used =>
                {
                    ((AutoView)used).ShowPreview(sample);
                    Compare(untouched, used.Element, $"{address} as '{sample?.Name}'");
                });
            }
        }
        Faults.AssertNone(faults);
    }

    static void PlayAll(IView view, ViewSample? sample)
    {
        ((AutoView)view).ShowPreview(sample);
        foreach (var element in AllIn(view.Element))
            foreach (var sequence in element.Behaviours.OfType<AnimationSequence>())
                sequence.Complete(runCalls: false);
    }

    void Compare(Element expected, Element seen, string place)
    {
        foreach (var (one, other) in AllIn(expected).Zip(AllIn(seen)))
            if (!LookOf(one).Equals(LookOf(other)))
                faults.Add($"{place}: {other} is {LookOf(other)} instead of {LookOf(one)}");
    }

    static IEnumerable<Element> AllIn(Element element) => element.Children.SelectMany(AllIn).Prepend(element);

    static object LookOf(Element element) => (element.IsShown, element.Alpha, element.Scale, element.Rotation, element.Shift, element.Tint,
        (element as Bar)?.Value, (element as Text)?.Content.ToString());

    void Show(ViewAsset view, ViewSample? sample)
    {
        var root = view.Create();
        (root.Get<AutoView>())?.ShowPreview(sample);
        foreach (var content in sample?.Contents ?? [])
            Show(assets.Load<ViewAsset>(content.Address), content.Sample);
        root.Destroy();
    }

    void Hear(LogEntry entry)
    {
        if (entry.Level != LogLevel.Info)
            faults.Add(entry.Message);
    }
}

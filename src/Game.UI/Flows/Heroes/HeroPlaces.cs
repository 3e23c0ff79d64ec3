using System.Numerics;
using Engine.Tasks;
using Game.Domain.Heroes;
using Game.UI.Scripts;
using Velmora.UI.AnimationSequencer;

namespace Game.UI.Flows.Heroes;

/// <summary>The places of a team or a wish list. The player picks two heroes, of whom at least one has a place, and they change.</summary>
abstract class HeroPlaces(HeroesModel heroes)
{
    const string FlyOver = "replace_hero_item";
    const string Land = "reset_hero_item_pos";

    /// <summary>The places in their order, each with its hero or null.</summary>
    protected abstract IEnumerable<(int Order, string? HeroGuid)> Places { get; }

    /// <summary>The points to which cards fly now, by the heroes' guids.</summary>
    protected abstract Dictionary<string, Vector2> Targets { get; }

    /// <summary>The positions of the cards of heroes who have a place. Null while the screen is closed.</summary>
    protected abstract IViewPositionRegistry? PanelPositions { get; }

    /// <summary>The positions of all other cards.</summary>
    protected abstract IViewPositionRegistry? CollectionPositions { get; }

    /// <summary>Whether nobody loses their place to a newcomer while another one is free.</summary>
    protected virtual bool FillsFreePlacesFirst => false;

    /// <summary>Answers a tap on a hero's card. True when two heroes are picked that can change places.</summary>
    public bool Tap(FlowContext context, HeroModel tapped)
    {
        var picked = heroes.Values.FirstOrDefault(IsPicked);
        if (!HasPlace(tapped) && Places.Any(IsFree) && (picked == null || FillsFreePlacesFirst))
        {
            Put(context, tapped, Places.First(IsFree).Order);
            if (picked != null)
                SetPicked(picked, false);
        }
        else if (picked == null)
            SetPicked(tapped, true);
        else if (picked == tapped || !HasPlace(picked) && !HasPlace(tapped))
            SetPicked(picked, false);
        else
        {
            SetPicked(tapped, true);
            return true;
        }
        return false;
    }

    /// <summary>Lets the cards of the two picked heroes fly to each other's place, and the heroes change places.</summary>
    public async Task Exchange(FlowContext context)
    {
        HeroModel[] picked = [.. heroes.Values.Where(IsPicked).OrderByDescending(HasPlace)];
        if (picked is not [var first, var second] || !HasPlace(first))
            return;
        try
        {
            SetTarget(first, second);
            SetTarget(second, first);
            await Wait.Frames(2); // until the cards have seen it
            await Play(FlyOver, first, second);
            Change(context, first, second);
            await Play(Land, first, second);
        }
        finally
        {
            Targets.Clear();
            SetPicked(first, false);
            SetPicked(second, false);
        }
    }

    protected abstract bool IsPicked(HeroModel hero);

    protected abstract void SetPicked(HeroModel hero, bool isPicked);

    protected abstract void Put(FlowContext context, HeroModel hero, int order);

    static bool IsFree((int Order, string? HeroGuid) place) => place.HeroGuid == null;

    bool HasPlace(HeroModel hero) => Places.Any(place => place.HeroGuid == hero.Guid);

    // A hero who takes a place leaves their own empty, and the next update fills it: so both must have moved by then.
    void Change(FlowContext context, HeroModel first, HeroModel second)
    {
        var places = Places.ToArray();
        var (place, other) = (Array.Find(places, place => place.HeroGuid == first.Guid), Array.Find(places, place => place.HeroGuid == second.Guid));
        Put(context, second, place.Order);
        if (other.HeroGuid != null)
            Put(context, first, other.Order);
        (first.ViewOrder, second.ViewOrder) = (second.ViewOrder, first.ViewOrder);
    }

    void SetTarget(HeroModel hero, HeroModel other)
    {
        if ((HasPlace(other) ? PanelPositions : CollectionPositions)?.TryGet(other.Guid, out var place) == true)
            Targets[hero.Guid] = place;
    }

    // The player may have closed the screen meanwhile. Then the heroes change unseen.
    Task Play(string sequence, HeroModel first, HeroModel second) =>
        CollectionPositions == null ? Task.CompletedTask : AnimationSequencerGlobal.PlayAllParallel(sequence, [first.Guid, second.Guid]);
}

using Game.Domain;
using Game.Domain.Definitions;
using Game.Domain.Items;
using Game.Domain.Tutorials;

namespace Game.Players;

/// <summary>Plays half an hour a day, as long as the road goes on, and uses all that there is by then: also bosses, the tower, bursts and the scrapyard.
/// Buys nothing for money and watches nothing.</summary>
public sealed class RegularPlayer(WholeGame game)
{
    const double MinutesADay = 30;
    const double MinutesFromDayToDay = 24 * 60;

    // The pack of the store that is worth saving for.
    const int GemsForTenBoosters = 180;

    readonly OrdinaryPlayer player = new(game);
    readonly VisibleButtons buttons = new(game);
    double beginOfDay;

    public int Day { get; private set; } = 1;

    /// <summary>Otherwise the player answers all badges on the road, but leaves bosses, the tower and gems alone.</summary>
    public bool LeavesTheRoad { get; init; } = true;

    /// <summary>Otherwise the player opens neither until the page after a defeat says that it would help.</summary>
    public bool OpensGearAndBursts
    {
        get => player.OpensGearAndBursts;
        init => player.OpensGearAndBursts = value;
    }

    double MinutesToday => game.Host.Clock.UnscaledTime / 60 - beginOfDay;

    /// <summary>Tries the mission that has begun, once.</summary>
    public OrdinaryPlayer.Outcome Fight()
    {
        var outcome = player.Fight();
        if (!outcome.IsWon && !OpensGearAndBursts)
            player.FollowAdvice();
        player.ReturnToHub();
        return outcome;
    }

    /// <summary>Does whatever else there is to do, and begins the next mission, be it tomorrow.</summary>
    public void SetOut()
    {
        if (MinutesToday >= MinutesADay)
            BeginDay();
        player.SetOut();
    }

    /// <summary>Comes back on the next day, and takes and spends what there is, before any mission.</summary>
    public void BeginDay()
    {
        game.Sleep((float)(MinutesFromDayToDay - MinutesToday) / 60);
        beginOfDay = game.Host.Clock.UnscaledTime / 60;
        Day++;
        player.ReturnToHub();
        player.AnswerBadges();
        if (LeavesTheRoad)
            GoElsewhere();
        if (!OpensGearAndBursts)
            return;
        if (game.Get<ReceivedItemsModel>().NotEquippedItems.Any())
            Dismantle();
        player.Open("Heroes");
        player.Equip();
    }

    void GoElsewhere()
    {
        if (Knows(CoreConstants.Tutorials.SPECIAL_MISSION))
            while (game.Balance(CoreConstants.Currencies.BOSS_TICKET) >= 1)
                FightIn("MODE_SPECIAL_ORDERS");
        if (Knows(CoreConstants.Tutorials.BASE_DEFENCE))
            FightIn("MODE_TOWER");
        if (game.Balance("Gems") >= GemsForTenBoosters)
            SpendGems();
    }

    bool Knows(string lesson) => game.Get<TutorialsModel>().Get(lesson).IsCompleted;

    void FightIn(string mode)
    {
        player.Open("Missions");
        game.Click(HubScreens.FindDoorTo(game, mode));
        player.BeginBattle();
        player.Fight();
        player.ReturnToHub();
    }

    void SpendGems()
    {
        var price = GemsForTenBoosters.ToString();
        player.Open("Store");
        while (!buttons.IsBright(price))
            player.ScrollDown();
        player.Press(price);
        player.ReturnToHub();
    }

    // What nobody wears by now is no better than what they wear.
    void Dismantle()
    {
        player.Open("Heroes");
        player.Press("Gear");
        player.Press("Dismantle");
        player.Press("By rarity");
        foreach (var rarity in Enum.GetNames<ItemsRarity>().Where(buttons.IsBright))
            player.Press(rarity);
        player.Press("dismantle");
        player.Press("Continue");
        player.ReturnToHub();
    }
}

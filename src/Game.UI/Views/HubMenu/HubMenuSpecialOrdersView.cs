/*
 * Shows the special orders page, where the player leafs through bosses and starts a fight. The
 * state describes three bosses at once, the current one and its neighbours, and the events to
 * select the next or previous one only call the state, which has to supply the new values. The
 * current boss is seen through a stage camera, while drops, skills and squad are drawn by nested
 * panels.
 */
using Engine.Cameras;
using Game.Domain.Definitions;

namespace Game.UI.Views.HubMenu;

public interface IHubMenuSpecialOrdersState
{
    /// <summary>Whether there is any boss to fight today.</summary>
    bool HasOrders { get; }

    /// <summary>
    /// For this boss and the next one only key, rarity and notice are given; spawn, drops and
    /// skills are for the current boss alone.
    /// </summary>
    string PreviousBossKey { get; }

    string PreviousBossRarity { get; }

    string BossKey { get; }

    /// <summary>The group of enemies that the boss belongs to. The boss's name is the group's.</summary>
    string BossSpawn { get; }

    /// <summary>
    /// Already text here, unlike in HubMenuBossItemView, where the enum is converted in the
    /// binding. The state has to supply the member's name, such as "Epic".
    /// </summary>
    string BossRarity { get; }

    string NextBossKey { get; }

    string NextBossRarity { get; }

    string LocationKey { get; }

    int FightTime { get; }

    int RefreshCooldown { get; }

    int AmountBossTickets { get; }

    /// <summary>Each amount with the picture of its currency.</summary>
    string FightPrice { get; }

    bool CanChangeBoss { get; }

    bool NotifyPrevious { get; }

    bool NotifyNext { get; }

    bool CanFight { get; }

    bool ShowAdOffer { get; }

    /// <summary>
    /// May be null, and Render passes it to the stage either way.
    /// </summary>
    Camera? StageCamera { get; }

    IState DropsState { get; }

    IState SkillPanelState { get; }

    IState SquadPanelState { get; }

    void SelectNextBoss();

    void SelectPreviousBoss();

    void Start();

    void OpenTeamMenu();

    void Return();

    void WatchAdAndCollect();

    void OpenBosses();
}

public sealed class HubMenuSpecialOrdersView : AutoView<IHubMenuSpecialOrdersState>
{
    [ViewPart] readonly CameraPicture stage;
    [ViewPart] readonly ViewPanel dropsPanel;
    [ViewPart] readonly ViewPanel skillPanel;
    [ViewPart] readonly ViewPanel squadPanel;

    protected override AutoViewVariableBinding[] Variables =>
    [
        this.Variable("has_orders", () => State.HasOrders, true),
        this.Variable("location_key", () => State.LocationKey, "Special_Order_Helicopter"),
        this.Variable("previous_boss_key", () => State.PreviousBossKey, CoreConstants.Units.HELICOPTER),
        this.Variable("previous_boss_rarity", () => State.PreviousBossRarity, nameof(UnitRarity.Common)),
        this.Variable("boss_key", () => State.BossKey, CoreConstants.Units.HELICOPTER),
        this.Variable("boss_spawn", () => State.BossSpawn, "Helicopter"),
        this.Variable("boss_rarity", () => State.BossRarity, nameof(UnitRarity.Epic)),
        this.Variable("next_boss_key", () => State.NextBossKey, CoreConstants.Units.HELICOPTER),
        this.Variable("next_boss_rarity", () => State.NextBossRarity, nameof(UnitRarity.Common)),
        this.Variable("fight_time", () => State.FightTime, 90),
        this.Variable("refresh_cooldown", () => State.RefreshCooldown, 43210),
        this.Variable("can_change_boss", () => State.CanChangeBoss, true),
        this.Variable("notify_next", () => State.NotifyNext, true),
        this.Variable("notify_previous", () => State.NotifyPrevious, true),
        this.Variable("can_fight", () => State.CanFight, true),
        this.Variable("amount_boss_tickets", () => State.AmountBossTickets, 3),
        this.Variable("fight_price", () => State.FightPrice, "1 [i:Boss_Ticket]"),
        this.Variable("show_ad_offer", () => State.ShowAdOffer),
    ];

    /// <summary>
    /// These handlers do no checks of their own. CanFight and CanChangeBoss are only bound as
    /// variables, so the state's methods can't take a call as proof that either was true.
    /// </summary>
    protected override AutoViewEventBinding[] Events =>
    [
        this.Event("select_next_boss", () => State.SelectNextBoss()),
        this.Event("select_previous_boss", () => State.SelectPreviousBoss()),
        this.Event("start", () => State.Start()),
        this.Event("open_team_menu", () => State.OpenTeamMenu()),
        this.Event("return", () => State.Return()),
        this.Event("watch_ad_and_collect", () => State.WatchAdAndCollect()),
        this.Event("open_bosses", () => State.OpenBosses()),
    ];

    /// <summary>
    /// The camera is set directly on the picture, while the three panels are rendered from nested
    /// states.
    /// </summary>
    protected override void Render()
    {
        base.Render();
        stage.Camera = State.StageCamera;
        dropsPanel.Render(State.DropsState);
        skillPanel.Render(State.SkillPanelState);
        squadPanel.Render(State.SquadPanelState);
    }
}

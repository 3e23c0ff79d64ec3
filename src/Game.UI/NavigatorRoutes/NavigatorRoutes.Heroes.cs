/*
 * Opens the menus about heroes, teams, skills, bursts and weapons, each under a string key. Most
 * go through PushPopup, which gives the widget a close callback and yields both a PushTask and a
 * PopTask. Methods that return PushTask let the caller go on once the menu is there, while
 * PushHeroPreview waits for its end. Tutorial flows name some of these keys, so a key can't be
 * changed here alone.
 */
using Engine.Widgets.Routes;
using Game.Domain.Definitions;
using Game.UI.Widgets.Boosts;
using Game.UI.Widgets.Bursts;
using Game.UI.Widgets.Heroes;
using Game.UI.Widgets.Popups;
using Game.UI.Widgets.Screens;
using Game.UI.Widgets.Skills;
using Game.UI.Widgets.Teams;
using Game.UI.Widgets.Weapons;
using Velmora.Boosts;
using Velmora.UI.Routes;

namespace Game.UI;

public static partial class NavigatorRoutes
{
    /// <summary>
    /// Slides in as a page instead of using PushPopup, yet is marked as a popup. The hero lessons
    /// pass the same "heroes_menu" to PointOn.
    /// </summary>
    public static Task OpenHeroesMenuItemScreenMenu(this NavigatorState navigator, string heroGuid) =>
        Push(navigator, close => new HeroesMenuItemScreenWidget(heroGuid) { OnClose = close },
            static page => new SlideRightRoute(new RouteSettings("heroes_menu", ModalType.Popup), page, 0.2f, 0.2f)).PushTask;

    /// <summary>
    /// UpdateTutorialsFlow compares the topmost route's key with "team_screen", so under another
    /// key the team lesson would not start. The start action goes to the team menu inside, the
    /// close callback to the screen around it.
    /// </summary>
    public static Task PushTeamScreenMenu(this NavigatorState navigator, string teamKey, Action? onStart) =>
        PushScreen(navigator, "team_screen", close => new ScreenWidget { Content = new TeamMenuWidget(teamKey) { OnStart = onStart }, OnClose = close });

    /// <summary>
    /// TutorialUpgradesFlow points on "level_up_menu" right after opening this menu, so it relies
    /// on the task ending at the opening and not at the close.
    /// </summary>
    public static Task PushHeroLevelUpMenu(this NavigatorState navigator, string heroGuid) =>
        PushPopup(navigator, "level_up_menu", close => new HeroLevelUpPopupWidget(heroGuid) { OnClose = close }).PushTask;

    /// <summary>
    /// TutorialFuseFlow relies on the key and on PushTask in the same way.
    /// </summary>
    public static Task PushHeroTierUpMenu(this NavigatorState navigator, string heroGuid) =>
        PushPopup(navigator, "tier_up_menu", close => new HeroTierUpPopupWidget(heroGuid) { OnClose = close }).PushTask;

    /// <summary>
    /// The key builds the title and the guid finds the content, so both must belong to the same
    /// hero: "abc" gives the title HERO_NAME_abc.
    /// </summary>
    public static Task PushHeroMainInfoMenu(this NavigatorState navigator, string heroOwnerGuid, string heroKey) =>
        PushPopup(navigator, "hero_main_info_menu", close => new PopupWidget("HERO_NAME_" + heroKey) { Content = new HeroMainInfoWidget(heroOwnerGuid), OnClose = close }).PushTask;

    /// <summary>Ends when the player has closed it.</summary>
    public static Task PushHeroPreview(this NavigatorState navigator, string heroGuid) =>
        PushPopup(navigator, "hero_preview", close => new HeroPreviewWidget(heroGuid) { OnClose = close }).PopTask;

    public static Task OpenHeroConditionMenu(this NavigatorState navigator, string heroGuid) =>
        PushPopup(navigator, "condition_menu", close => new HeroConditionMenuWidget(heroGuid) { OnClose = close }).PushTask;

    /// <summary>
    /// Shares its route key with OpenHeroConditionMenu, so the key alone doesn't tell which of the
    /// two is open.
    /// </summary>
    public static Task PushBoostDetailsMenu(this NavigatorState navigator, string header, BoostDetails details, BoostTotalValueInfo totalValue) =>
        PushPopup(navigator, "condition_menu", close => new BoostDetailsMenuWidget(header, totalValue, details) { OnClose = close }).PushTask;

    /// <summary>
    /// Takes the skill's key before its guid, while the widget takes them the other way round. Both
    /// are strings, so the compiler won't notice a swap.
    /// </summary>
    public static Task PushSkillMenu(this NavigatorState navigator, string skillKey, string skillGuid, string heroGuid) =>
        PushPopup(navigator, "skill_menu", close => new SkillItemMenuWidget(skillGuid, skillKey, heroGuid) { OnClose = close }).PushTask;

    /// <summary>Ends as soon as the popup is there.</summary>
    public static Task PushSkillInfoAndWait(this NavigatorState navigator, string skillGuid, bool isUpgrade, bool isBurstUnlock) =>
        PushPopup(navigator, "skill_info", close => new SkillInfoWidget(skillGuid, isUpgrade, isBurstUnlock) { OnClose = close }).PushTask;

    /// <summary>Ends as soon as the popup is there.</summary>
    public static Task PushRaidBossSkillInfoAndWait(this NavigatorState navigator, string skillKey) =>
        PushPopup(navigator, "raid_boss_skill_info", close => new PopupWidget("SKILL_NAME_" + skillKey) { Content = new SkillRaidBossMenuWidget(skillKey), FitsContent = true, OnClose = close }).PushTask;

    public static Task PushBurstMenu(this NavigatorState navigator, string burstKey) =>
        PushPopup(navigator, "burst_menu", close => new PopupWidget("POPUP_BURST_MENU") { Content = new BurstMenuWidget(burstKey), FitsContent = true, OnClose = close }).PushTask;

    /// <summary>
    /// The enum member's name becomes part of the title's text key, so renaming a WeaponType member
    /// also changes which text is looked up.
    /// </summary>
    public static Task PushWeaponStatsMenu(this NavigatorState navigator, string heroOwnerGuid, WeaponType weaponType) =>
        PushPopup(navigator, "weapon_stats_menu", close => new PopupWidget("WEAPON_NAME_" + weaponType) { Content = new WeaponStatsWidget(heroOwnerGuid), OnClose = close }).PushTask;
}

using Engine.Ecs;
using Engine.Reactive;
using Game.Domain.Abilities;
using Game.Domain.Boosts;
using Game.Domain.Buffs;
using Game.UI.Views.Skills;
using Velmora.Boosts;
using Velmora.Numerics;

namespace Game.UI.Widgets.Skills;

/// <summary>Says in numbers what an ability does.</summary>
public sealed class AbilityDescriptionWidget(string abilityGuid, int lvl) : StatefulWidget
{
    public string AbilityGuid => abilityGuid;

    /// <summary>The level of the skill that is described.</summary>
    public int Lvl => lvl;

    /// <summary>Whether it also tells what the numbers are one level further.</summary>
    public bool ShowsNextLvl { get; init; }

    public bool WithBg { get; init; } = true;

    public WidgetViewReference ViewReference { get; init; } = UiConstants.Views.Skills.AbilityDescription;
}

sealed class AbilityDescriptionState : ViewState<AbilityDescriptionWidget>, IAbilityDescriptionState
{
    [Inject] readonly AbilitiesModel abilitiesModel;
    [Inject] readonly BuffsModel buffsModel;
    [Inject] readonly World world;

    readonly Atom<List<BoostItemInfo>> infos = new([]);
    readonly Atom<List<BoostItemInfo>> nextInfos = new([]);

    public override WidgetViewReference View => Widget.ViewReference;

    /// <summary>Texts and pictures go by the ability, not by its skill.</summary>
    public string SkillKey => Ability.Key;

    public bool WithBg => Widget.WithBg;

    public int Lvl => Widget.Lvl;

    AbilityModel Ability => abilitiesModel.GetByGuid(Widget.AbilityGuid);

    public BigDouble GetArgValue(int index) => GetInfo(index)?.Item.Value ?? 0;

    public BigDouble GetNextArgValue(int index) =>
        GetInfo(index) is { } info && nextInfos.Value.FindIndex(next => next.StatKey == info.StatKey) is >= 0 and var place
            ? nextInfos.Value[place].Item.Value
            : GetArgValue(index);

    public bool GetArgIsPercent(int index) =>
        GetInfo(index) is { } info && (info.OutputType == BoostOutputType.Percent || info.Item.Type is BoostType.AdditivePercent or BoostType.MultiplicativePercent);

    public bool IsLessBetter(int index) => GetInfo(index) is { } info && DescriptionArgs.IsLessBetter(info.StatKey);

    // Working out the numbers runs commands and sets models that others read, so it is no part of what the view follows.
    protected override void InitState() =>
        Reaction.OnChange(StateLifetime, () => (Widget, Ability.OwnerDamage, Ability.OwnerHealth), _ => UpdateInfos());

    void UpdateInfos()
    {
        infos.Value = AbilityArguments.Find(world, buffsModel, Ability, Lvl);
        nextInfos.Value = Widget.ShowsNextLvl ? AbilityArguments.Find(world, buffsModel, Ability, Lvl + 1) : [];
    }

    BoostItemInfo? GetInfo(int index) => index >= 0 && index < infos.Value.Count ? infos.Value[index] : null;
}

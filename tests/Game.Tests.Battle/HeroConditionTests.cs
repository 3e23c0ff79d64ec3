using Engine.Assets;
using Game.Domain.Buffs;
using Game.Domain.Heroes;
using Game.ECS.Requests.Buffs;
using Velmora.Localization;

namespace Game.Tests.Battle;

public sealed class HeroConditionTests : QuietStreet
{
    bool IsPaused => Game.Host.Clock.IsPaused;

    [Fact]
    public void A_buffed_hero_is_looked_over_in_the_pause_and_esc_leads_back_step_by_step()
    {
        Game.Recruit("Hero_Marta", "Hero_Otto");
        Game.EnterMission("Mission_1_2");
        var marta = Heroes.Single(hero => ModelOf(hero).Key == "Hero_Marta");
        var otto = Game.Heroes.GetByKey("Hero_Otto")!;
        var delay = otto.Weapon.EndDelay;
        Publish(new ApplyBuffRequest(marta, marta, "buff_Spinning_Up", ModelOf(marta).Guid, 20));
        Assert.Equal((delay * 0.6f, delay), (ModelOf(marta).Weapon.EndDelay, otto.Weapon.EndDelay));

        Game.Back();
        Open(ModelOf(marta));
        Game.RunUntil(() => Game.Sees("Spinning up x20") && Game.Sees("+40%"));

        foreach (var more in (string[])["weapon", "skill"])
        {
            Game.Tap(more);
            Game.RunUntil(() => !Game.Sees("Spinning up x20"), seconds: 1);
            Game.Back();
            Game.RunUntil(() => Game.Sees("Spinning up x20"), seconds: 1);
        }

        Assert.Equal(0, Game.BytesOfAFrame());
        Game.Tap("Stats");
        Game.RunUntil(() => !Game.Sees("Spinning up x20"));
        Game.Tap("Fire rate");
        Game.RunUntil(() => Game.Sees("Total") && Game.Sees("Spinning up"));

        foreach (var behind in (string[])["Buffs", "Continue"])
        {
            Game.Back();
            Game.RunUntil(() => Game.Sees(behind), seconds: 1);
            Assert.True(IsPaused);
        }
        Game.Back();
        Game.RunUntil(() => !IsPaused, seconds: 1);
    }

    [Fact]
    public void A_fallen_hero_shows_their_condition_too()
    {
        Hurt(Friend, Deadly);
        var fallen = ModelOf(Friend);
        Assert.True(fallen.IsDead);

        Game.Tap("pause");
        Open(fallen);
        Game.RunUntil(() => Game.Reads("HERO_CONDITION_NO_BUFFS"));
        Game.Tap("close");
        Game.RunUntil(() => Game.Sees("Continue"), seconds: 1);

        Assert.True(IsPaused);
    }

    [Fact, Trait("Checks", "Content")]
    public void Every_buff_that_is_shown_has_a_name_and_a_sign_of_its_own()
    {
        var signs = Game.Host.Assets.Load<TextAsset>("art/Signs").Text;
        var shown = Game.Get<BuffsModel>().Values.Where(buff => !buff.Def.isHidden).Select(buff => buff.Key).ToList();
        shown.ForEach(static buff => LocalizationService.Localize("BUFF_NAME_" + buff));
        Faults.AssertNone(shown.Where(buff => !signs.Contains($"\"buff/{buff}\"")).Select(static buff => $"{Faults.PlaceOf("Configs/main/buffs", $"key: \"{buff}\"")}: '{buff}' has no sign in content/art/Signs.xml"));
    }

    void Open(HeroModel hero)
    {
        Game.RunUntil(() => Game.Sees("Info"));
        Game.Click(Shown("buttonViewPanel").ElementAt(Array.IndexOf(Game.Heroes.CurrentSessionPlayerTeam, hero)));
    }
}

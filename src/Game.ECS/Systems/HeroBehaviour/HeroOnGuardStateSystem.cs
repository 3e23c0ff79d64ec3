using Game.Domain;
using Game.ECS.Components.Heroes;
using Game.ECS.Requests.Abilities;
using Game.ECS.Systems.Heroes;
using Velmora.GameProperties;

namespace Game.ECS.Systems.HeroBehaviour;

/// <summary>What cover and aiming have in common: in both a hero is free to cast.</summary>
public abstract class HeroOnGuardStateSystem : SystemBase
{
    [Inject] protected readonly RequestChannel<SkillActivateRequest> casts;
    [Inject] protected readonly HeroAbilityAutoCastSystem autoCast;
    [Inject] protected readonly GamePropertiesModel properties;

    protected bool AlwaysAims => properties.Get(GameProperties.Booleans.AlwaysAimCheat);

    /// <summary>Now and then, asks for the hero's skill if the player leaves that to the squad. Returns whether it did.</summary>
    protected bool TryAutoCast(ref HeroComponent hero, float deltaTime)
    {
        hero.autoCastDelay -= deltaTime;
        if (hero.autoCastDelay >= 0 || !autoCast.CheckAutoCast(ref hero, out var skillGuid))
            return false;
        casts.Publish(new SkillActivateRequest(skillGuid));
        return true;
    }
}

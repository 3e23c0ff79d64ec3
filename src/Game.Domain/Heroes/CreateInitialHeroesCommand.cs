/*
 * Matches hero definitions with saved records by key, creates a record where a key has none, and
 * copies the skins of the definition to each matching record.
 */
namespace Game.Domain.Heroes;

/// <summary>Creates the saved record of every hero in the tables, won or not, and sets their present looks.</summary>
public readonly record struct CreateInitialHeroesCommand : ICommand;

sealed class CreateInitialHeroesCommandHandler(LookupCollection<HeroDef> defs, GameData gameData) : ICommandHandler<CreateInitialHeroesCommand>
{
    public void Execute(CommandContext context, CreateInitialHeroesCommand command)
    {
        // ToLookup groups the records at once, so those created below are not counted: in an empty
        // save Count stays 0 and each new hero gets isFirstStart true. Once any hero is saved,
        // later additions get false.
        var owned = gameData.Heroes.Lookup.ToLookup(static hero => hero.Key.Value);
        foreach (var (key, def) in defs)
            foreach (var hero in owned.Contains(key) ? owned[key] : [Create(def, isFirstStart: owned.Count == 0)])
            {
                hero.BodySkinKey.Value = def.bodySkinPrefab;
                hero.WeaponSkinKey.Value = def.weaponSkinPrefab;
            }
    }

    HeroData Create(HeroDef def, bool isFirstStart)
    {
        // The new Guid at the end keeps ids distinct even for records of the same hero key.
        var hero = gameData.Heroes.Lookup.Create($"{CoreConstants.HeroGuids.PLAYER_PREFIX}{def.key}{Guid.NewGuid()}");
        hero.Key.Value = def.key;
        hero.Tier.Value = def.initialTier;
        hero.IsOriginalJohn.Value = isFirstStart;
        hero.IsUnlocked.Value = def.isDefault;
        // A default hero starts unlocked and counts as granted once.
        hero.GrantedCount.Value = def.isDefault ? 1 : 0;
        return hero;
    }
}

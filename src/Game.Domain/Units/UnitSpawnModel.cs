namespace Game.Domain.Units;

/// <summary>A group of enemies, and how often it has come.</summary>
public sealed class UnitSpawnModel(Lifetime lifetime, UnitSpawnDef def, UnitSpawnData data) : Model<UnitSpawnDef, UnitSpawnData>(lifetime, def, data)
{
    readonly Atom<int> sessionSpawnCount = new(0);

    public string Key => Def.key;

    /// <summary>How many of the group came in this battle.</summary>
    public int SessionSpawnCount
    {
        get => sessionSpawnCount.Value;
        set => sessionSpawnCount.Value = value;
    }

    public bool CanBeSpawned => Def.maxSpawn is not { } most || SessionSpawnCount < most;
    public bool HasPreferredRange => PreferredRanges.Count > 0;
    public IReadOnlyList<WeaponRange> PreferredRanges => Def.preferredRanges;
    public bool PreviewShown => Data.IntroShown.Value;
    public bool IsSpawnedOnce => Data.GlobalSpawnCount.Value > 0;

    /// <summary>Whether the player sees the group for the first time and has yet to be introduced to it.</summary>
    public bool CanShowIntro => !PreviewShown && IsSpawnedOnce && SessionSpawnCount >= 1 && Def.showIntro;

    public bool IsPreferredRange(WeaponRange range) => Def.preferredRanges.Contains(range);
}

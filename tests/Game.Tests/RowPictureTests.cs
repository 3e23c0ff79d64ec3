/*
 * Holds the keys of the content tables against the icon book, so that currencies, heroes, heroes'
 * skills, introduced unit groups and chapters have pictures of their own. It builds the expected
 * picture names from the keys and lists those that are not found.
 */
using Engine.Assets;
using Engine.Canvas.Pictures;
using Game.Domain.Definitions;
using Velmora.Collections;

namespace Game.Tests;

[Trait("Checks", "Content")]
public sealed class RowPictureTests
{
    [Fact]
    public void Whatever_is_shown_by_its_key_has_a_picture()
    {
        var assets = GameContent.Open();
        var pictures = new PictureBook(assets, PictureBook.IconFile);
        var tables = new GameDef(new FuncEnumerableCache<TextAsset>(assets.Load<TextAsset>, () => assets.Addresses("Configs")));
        (string Key, string Picture)[] shown =
        [
            .. tables.Currencies.Items.Select(static currency => (currency.key, currency.key)),
            .. tables.Heroes.Items.Select(static hero => (hero.key, "hero/" + hero.key)),
            .. tables.Skills.Items.Where(static skill => skill.heroKey != null).Select(static skill => (skill.key, "skill/" + skill.key)),
            .. tables.UnitSpawns.Items.Where(static group => group.showIntro).Select(static group => (group.key, "unit/" + group.key)),
            .. tables.Campaigns.Items.Skip(1).Select(static chapter => (chapter.key, "chapter/" + chapter.key)), // the first one needs no introduction
            .. tables.Campaigns.Items.Select(static chapter => (chapter.key, "street/" + chapter.key)),
        ];
        // Find can answer with another picture, so the name is compared as well. Hero_Lolly_Quin
        // needs exactly "hero/Hero_Lolly_Quin"; a null result fails in the same way. The fault
        // points to the row's place in the tables.
        Faults.AssertNone(shown
            .Where(row => pictures.Find(row.Picture)?.Name != row.Picture) // a substitute tells nobody what it is
            .Select(static row => $"{Faults.PlaceOf("Configs", $"key: \"{row.Key}\"")}: there is no picture '{row.Picture}' in content/art"));
    }
}

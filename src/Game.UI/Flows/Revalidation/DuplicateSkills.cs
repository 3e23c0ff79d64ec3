/*
 * Groups an owner's skills by key, skips the first of each group and destroys the rest by guid. Of
 * the keys A, B, A, A, the third and fourth skills go.
 */
using Engine.Hosting;
using Game.Domain.Skills;

namespace Game.UI.Flows.Revalidation;

static class DuplicateSkills
{
    /// <summary>Keeps the first skill of each key among those of one owner.</summary>
    public static void Destroy(FlowContext context, IEnumerable<SkillModel> skills, string owner)
    {
        var duplicates = skills.GroupBy(static skill => skill.Key).SelectMany(static same => same.Skip(1)).Select(static skill => (skill.Key, skill.Guid));
        // The query is lazy, so it is run to its end before the first command changes the skills
        // it reads.
        foreach (var (key, guid) in duplicates.ToArray())
        {
            Log.Info($"Skill {key} of {owner} was disposed after revalidation. Reason - duplicate!");
            context.Execute(new DestroySkillCommand(guid));
        }
    }
}

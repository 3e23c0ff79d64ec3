using Engine.Canvas;
using Engine.ViewBinding;

namespace Velmora.UI.Tutorials;

/// <summary>Makes an element a sign that is hidden until a tutorial points there: tutorial="heroes" tutorial.secondaryKey="{hero_key}".</summary>
[ViewAttribute("tutorial", nameof(PrimaryKey))]
public sealed class TutorialObjectGlobalBinding : RegistryBinding
{
    /// <summary>What appears.</summary>
    public Element TutorialObject { get; set; } = null!;

    /// <inheritdoc/>
    protected override bool IsAvailable => true;

    /// <summary>Hides the sign.</summary>
    public override void Activate()
    {
        TutorialObject.IsShown = false;
        base.Activate();
    }

    /// <inheritdoc/>
    protected override void Register(string primary, string? secondary) => TutorialObjectGlobal.Register(primary, secondary, TutorialObject);

    /// <inheritdoc/>
    protected override void Unregister(string primary, string? secondary) => TutorialObjectGlobal.Unregister(primary, secondary, TutorialObject);
}

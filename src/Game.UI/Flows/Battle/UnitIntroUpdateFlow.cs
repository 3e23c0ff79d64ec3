using Game.Domain.MainMenu;
using Game.Domain.Tutorials;
using Game.Domain.Units;
using Game.ECS.Systems.Time;
using Game.ECS.Systems.Units;

namespace Game.UI.Flows.Battle;

/// <summary>Introduces a new kind of enemy once one of them fights in sight. One in a battle is enough, and none comes in the middle of a lesson.</summary>
public readonly record struct UnitIntroUpdateFlow : IFlow;

sealed class UnitIntroUpdateFlowRunner(UnitSpawnsModel spawns, UnitIntroSystem intro, SlowMotionSystem slowMotion, TutorialsModel tutorials, MainMenuStateModel mainMenu)
    : IFlowRunner<UnitIntroUpdateFlow>
{
    bool wasTaught;

    public async Task Execute(FlowContext context, UnitIntroUpdateFlow flow)
    {
        // A lesson's note needs one more update to go away.
        var isTaught = slowMotion.IsSlow || tutorials.TryFind(static lesson => lesson.IsToldInGameplay, out _);
        (var isLesson, wasTaught) = (wasTaught || isTaught, isTaught);
        if (isLesson)
            return;
        foreach (var spawn in spawns.Values)
            if (!mainMenu.UnitIntroShown && spawn.CanShowIntro && intro.IsVisible(spawn.Key))
                await context.InitiateFlow(new OpenUnitIntroFlow(spawn.Key));
    }
}

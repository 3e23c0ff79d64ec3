/*
 * Pushes the equipment dismantle menu on the root navigator, and ends when the navigator's task
 * does.
 */
namespace Game.UI.Flows.Items;

public readonly record struct OpenEquipmentDismantleMenuFlow : IFlow;

sealed class OpenEquipmentDismantleMenuFlowRunner : IFlowRunner<OpenEquipmentDismantleMenuFlow>
{
    public Task Execute(FlowContext context, OpenEquipmentDismantleMenuFlow flow) => context.RootNavigator.PushEquipmentDismantleMenu();
}

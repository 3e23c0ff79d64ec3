/*
 * Pushes the equipment menu on the root navigator; the equipment tutorial opens it through this
 * flow too.
 */
namespace Game.UI.Flows.Items;

public readonly record struct OpenEquipmentMenuFlow : IFlow;

sealed class OpenEquipmentMenuFlowRunner : IFlowRunner<OpenEquipmentMenuFlow>
{
    public Task Execute(FlowContext context, OpenEquipmentMenuFlow flow) => context.RootNavigator.PushEquipmentMenu();
}

namespace Game.Domain.Equipment;

/// <summary>Raises a slot for a tester, whatever stands in the way.</summary>
public readonly record struct UpgradeItemSlotByCheatCommand(string SlotKey) : ICommand;

sealed class UpgradeItemSlotByCheatCommandHandler(EquippedSlotsModel slots) : ICommandHandler<UpgradeItemSlotByCheatCommand>
{
    public void Execute(CommandContext context, UpgradeItemSlotByCheatCommand command)
    {
        if (!slots.TryGet(command.SlotKey, out var slot))
            return;
        slot.Data.Level.Value++;
        context.RequestUserDataSave();
    }
}

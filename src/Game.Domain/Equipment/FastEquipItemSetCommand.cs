using Game.Domain.Items;

namespace Game.Domain.Equipment;

/// <summary>Puts the rarest fitting item into a slot, unless what is worn there is as rare.</summary>
public readonly record struct FastEquipItemSetCommand(string SlotKey) : ICommand;

sealed class FastEquipItemSetCommandHandler(EquippedSlotsModel slots) : ICommandHandler<FastEquipItemSetCommand>
{
    public void Execute(CommandContext context, FastEquipItemSetCommand command)
    {
        if (slots.TryGet(command.SlotKey, out var slot) && slot.CanFastEquip)
            context.Execute(new EquipItemCommand(slot.BestItem!.Guid, slot.Key));
    }
}

namespace Game.Domain.Locations;

/// <summary>Chooses the segments that the map of a location is built of, given how many there are of each kind. They stay until the location is won.</summary>
public readonly record struct GenerateLocationCommand(string LocationKey, int MaxNear, int MaxMid, int MaxFar) : ICommand;

sealed class GenerateLocationCommandHandler(LocationsModel locations) : ICommandHandler<GenerateLocationCommand>
{
    public void Execute(CommandContext context, GenerateLocationCommand command)
    {
        if (!locations.TryGet(command.LocationKey, out var location))
            return;
        var (def, data) = (location.Def, location.Data);
        data.NearSegmentIndex.Value = Choose(def.selectedNear, location.Near, command.MaxNear);
        data.MidSegmentIndex.Value = Choose(def.selectedMid, location.Mid, command.MaxMid);
        data.FarSegmentIndex.Value = Choose(def.selectedFar, location.Far, command.MaxFar);
        data.Generated.Value = true;

        int Choose(int? authored, int present, int count) =>
            Math.Clamp(authored ?? (data.Generated.Value ? present : RandomUtils.Source.Next(count)), 0, Math.Max(0, count - 1));
    }
}

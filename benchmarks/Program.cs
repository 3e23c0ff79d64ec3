using Benchmarks;
using Engine.Hosting;

// dotnet run -c Release --project benchmarks [AREA ...]
Log.Level = LogLevel.Error; // as players have it: each line is a new object
var report = new Report();
foreach (var type in typeof(Program).Assembly.GetTypes().Where(type => type.IsClass && type.IsAssignableTo(typeof(IBenchmarks))).OrderBy(type => type.Name))
{
    var group = (IBenchmarks)Activator.CreateInstance(type)!;
    if (args.Length > 0 && !args.Contains(group.Area, StringComparer.OrdinalIgnoreCase))
        continue;
    Console.WriteLine(group.Area);
    group.Run(report);
}

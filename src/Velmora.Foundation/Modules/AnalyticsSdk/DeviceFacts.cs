using System.Globalization;
using System.Runtime.InteropServices;
using Engine.Hosting;

namespace Velmora.Modules.AnalyticsSdk;

/// <summary>What helps to understand an error: on what kind of machine it happened. What can't be known is empty.</summary>
static class DeviceFacts
{
    const int BytesInMegabyte = 1 << 20;

    public static IEnumerable<(string Name, string Value)> Collect(IGameScreen screen)
    {
        var graphics = screen.Describe();
        var isDrawn = graphics.Name != "";
        // The game draws only with cards that can do all of this.
        var yes = isDrawn ? bool.TrueString : "";
        return
        [
            ("systemMemorySize", Write(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes / BytesInMegabyte)),
            ("maxTextureSize", ""),
            ("processorType", RuntimeInformation.ProcessArchitecture.ToString()),
            ("processorCount", Write(Environment.ProcessorCount)),
            ("processorFrequency", ""),
            ("graphicsDeviceName", graphics.Name),
            ("graphicsDeviceVendor", graphics.Vendor),
            ("graphicsDeviceVersion", graphics.Version),
            ("graphicsDeviceType", isDrawn ? "OpenGL" : ""),
            ("graphicsShaderLevel", graphics.ShaderVersion),
            ("graphicsMemorySize", ""),
            ("hasDynamicUniformArrayIndexingInFragmentShaders", yes),
            ("npotSupport", isDrawn ? "Full" : ""),
            ("supportsInstancing", yes),
        ];
    }

    static string Write(long number) => number.ToString(CultureInfo.InvariantCulture);
}

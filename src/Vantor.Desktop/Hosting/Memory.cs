using System.Runtime.InteropServices;

namespace Vantor.Desktop.Hosting;

/// <summary>Keeps the process as small as what it really holds. Linux's usual allocator would keep what meshes and pictures once took.</summary>
static unsafe class Memory
{
    /// <summary>Once, at the start: large blocks go back to the system as soon as they are freed, and threads share what small ones leave.</summary>
    public static void ForbidHoarding()
    {
        // With smaller figures, the buffers that software rendering takes for each mesh would come from the system in every frame.
        const int MappingThreshold = -3, LargeBlock = 1 << 20, TrimThreshold = -1, MostKept = 4 << 20, MostArenas = -8;
        if (!TryFind("mallopt", out nint function))
            return;
        var setOption = (delegate* unmanaged<int, int, int>)function;
        setOption(MappingThreshold, LargeBlock);
        setOption(TrimThreshold, MostKept);
        setOption(MostArenas, 2);
    }

    /// <summary>Takes as long as several frames, so it belongs behind the loading picture.</summary>
    public static void GiveBack()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        GiveBackNative();
    }

    /// <summary>Only what the allocator keeps between blocks that are still in use, which takes a frame at most.</summary>
    public static void GiveBackNative()
    {
        if (TryFind("malloc_trim", out nint trim))
            ((delegate* unmanaged<nuint, int>)trim)(0);
    }

    static bool TryFind(string name, out nint function)
    {
        function = 0;
        return OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), name, out function);
    }
}

/*
 * Replaces ALSA's error handler, on Linux only, with one that does nothing.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine.Desktop;

/// <summary>Silences ALSA, which prints a dozen lines when there is no sound card.</summary>
static unsafe partial class AlsaMessages
{
    public static void Suppress()
    {
        if (!OperatingSystem.IsLinux())
            return;
        // Without the library or its entry point there is nothing to silence, so the program goes
        // on.
        try { SetErrorHandler(&Ignore); }
        catch (Exception e) when (e is DllNotFoundException or EntryPointNotFoundException) { }
    }

    [LibraryImport("libasound.so.2", EntryPoint = "snd_lib_error_set_handler")]
    private static partial int SetErrorHandler(delegate* unmanaged[Cdecl]<nint, int, nint, int, nint, void> handler);

    /// <summary>
    /// ALSA passes further variable arguments; under Cdecl the caller removes them, so they can be
    /// left out here.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Ignore(nint file, int line, nint function, int error, nint text) { }
}

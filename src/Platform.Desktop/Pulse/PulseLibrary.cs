/*
 * Binds the libpulse functions that PulseServer and PulseStream call. A loop comes first, then a
 * context on its api, then streams on the connected context; they are released in the opposite
 * order. Calls that connect or write only begin the work, and states change while
 * pa_mainloop_iterate runs, so callers iterate and then ask for the state.
 */
using System.Runtime.InteropServices;

namespace Platform.Desktop;

/// <summary>What is used of the library that speaks to the sound server of most Linux desktops.</summary>
internal static unsafe partial class PulseLibrary
{
    private const string Name = "libpulse.so.0";

    /// <summary>
    /// Gives false instead of throwing when the library is missing. The functions below are looked
    /// up on their first call and would throw then, so this can be asked beforehand.
    /// </summary>
    public static bool IsThere => NativeLibrary.TryLoad(Name, out _);

    [LibraryImport(Name)] public static partial nint pa_mainloop_new();
    [LibraryImport(Name)] public static partial nint pa_mainloop_get_api(nint loop);
    /// <summary>
    /// Above 0 when something was handled, which PulseServer.Listen takes as a reason to go on; 0
    /// or less ends its loop. With block 1 it waits for an event.
    /// </summary>
    [LibraryImport(Name)] public static partial int pa_mainloop_iterate(nint loop, int block, nint result);
    [LibraryImport(Name)] public static partial void pa_mainloop_free(nint loop);

    [LibraryImport(Name, StringMarshalling = StringMarshalling.Utf8)] public static partial nint pa_context_new(nint api, string name);
    /// <summary>
    /// Below 0 means failure at once; otherwise the outcome shows later in the state. Server 0
    /// picks the default one.
    /// </summary>
    [LibraryImport(Name)] public static partial int pa_context_connect(nint context, nint server, int flags, nint spawn);
    [LibraryImport(Name)] public static partial int pa_context_get_state(nint context);
    [LibraryImport(Name)] public static partial void pa_context_disconnect(nint context);
    [LibraryImport(Name)] public static partial void pa_context_unref(nint context);

    [LibraryImport(Name, StringMarshalling = StringMarshalling.Utf8)] public static partial nint pa_proplist_from_string(string properties);
    [LibraryImport(Name)] public static partial void pa_proplist_free(nint list);

    [LibraryImport(Name, StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint pa_stream_new_with_proplist(nint context, string name, PulseFormat* format, nint map, nint properties);
    [LibraryImport(Name)]
    public static partial int pa_stream_connect_playback(nint stream, nint device, PulseBuffer* buffer, int flags, nint volume, nint partner);
    [LibraryImport(Name)] public static partial int pa_stream_get_state(nint stream);
    /// <summary>
    /// This pointer and the next lead into the stream's own memory: read them while the stream
    /// lives and don't free them.
    /// </summary>
    [LibraryImport(Name)] public static partial PulseFormat* pa_stream_get_sample_spec(nint stream);
    [LibraryImport(Name)] public static partial PulseBuffer* pa_stream_get_buffer_attr(nint stream);
    [LibraryImport(Name)] public static partial nint pa_stream_writable_size(nint stream);
    /// <summary>
    /// With free 0 the library copies the samples before it returns, so the caller may unpin them.
    /// Bytes and offset count bytes, not frames; a negative offset goes back over samples sent
    /// before.
    /// </summary>
    [LibraryImport(Name)] public static partial int pa_stream_write(nint stream, float* data, nint bytes, nint free, long offset, int seek);
    [LibraryImport(Name)] public static partial void pa_stream_unref(nint stream);
}

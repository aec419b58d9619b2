using System.Runtime.InteropServices;
using Driftrow.Engine.Desktop.Window;

namespace Driftrow.Engine.Desktop.Gpu;

/// <summary>
/// A software renderer transforms triangles on the calling thread, and its other threads fill pixels only once they are
/// handed a finished batch. Flushing now and then lets both work at the same time. With a GPU this does nothing.
/// </summary>
internal static unsafe class SoftwarePipeline
{
    public const int TrianglesPerFlush = 8_000;

    /// <summary>glFlush, loaded directly because Raylib doesn't expose it; null with a GPU.</summary>
    private static readonly delegate* unmanaged<void> glFlush =
        !Display.HasGpu() && NativeLibrary.TryLoad("libGL.so.1", out var gl) && NativeLibrary.TryGetExport(gl, "glFlush", out var flush)
            ? (delegate* unmanaged<void>)flush
            : null;

    public static void Flush()
    {
        if (glFlush != null)
            glFlush();
    }
}

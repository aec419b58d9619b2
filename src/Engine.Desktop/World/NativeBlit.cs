using System.Runtime.InteropServices;

namespace Driftrow.Engine.Desktop.World;

/// <summary>The one call that the library's wrapper declares without its parameters.</summary>
internal static partial class NativeBlit
{
    public const int Depth = 0x100;

    [LibraryImport("raylib", EntryPoint = "rlBlitFramebuffer")]
    public static partial void Blit(
        int fromX, int fromY, int fromWidth, int fromHeight, int toX, int toY, int toWidth, int toHeight, int parts);
}

namespace Driftrow.Gallery;

internal static class Program
{
    private static void Main()
    {
    }
}

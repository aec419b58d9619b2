namespace Driftrow;

internal static class Program
{
    private static void Main()
    {
    }
}

public static class EnumHelper
{
    /// <summary>Whether the two share any bit; the runtime's method of this name asks for all of them.</summary>
    public static bool HasFlag<T>(T value, T flag)
        where T : struct, Enum => (Convert.ToInt64(value) & Convert.ToInt64(flag)) != 0;
}

public static class EnumHelper
{
    /// <summary>Whether the two values have any bit in common, unlike <see cref="Enum.HasFlag"/>, which requires all bits.</summary>
    public static bool HasFlag<T>(T value, T flag)
        where T : struct, Enum => (Convert.ToInt64(value) & Convert.ToInt64(flag)) != 0;
}

public static class UniqueID
{
    private static readonly DateTime start = new(1970, 1, 1, 8, 0, 0, DateTimeKind.Utc);

    /// <summary>Creates an id from the current time, the given integer and a random number.</summary>
    public static string Create(string id)
    {
        var seconds = (long)Math.Round((Clock.UtcNow - start).TotalSeconds, MidpointRounding.ToEven);
        return $"{seconds:X}-{int.Parse(id):X}-{Chance.Next(0, 999_999_999):X}";
    }
}

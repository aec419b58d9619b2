public static class UniqueID
{
    private static readonly DateTime Start = new(1970, 1, 1, 8, 0, 0, DateTimeKind.Utc);

    /// <summary>An identifier out of the time, a whole number and chance.</summary>
    public static string Create(string id)
    {
        var seconds = (long)Math.Round((Clock.UtcNow - Start).TotalSeconds, MidpointRounding.ToEven);
        return $"{seconds:X}-{int.Parse(id):X}-{Chance.Next(0, 999_999_999):X}";
    }
}

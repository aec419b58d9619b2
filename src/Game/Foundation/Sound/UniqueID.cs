/// <summary>
/// Declares a static method that takes a string and returns one.
/// </summary>
public static class UniqueID
{
    public static string Create(string id) => throw new NotImplementedException(); // TODO
}

/// <summary>Random picks from any list.</summary>
public static class IListExtensions
{
    /// <summary>A random element, or the type's default when the list is empty.</summary>
    public static T? RandomItem<T>(this IList<T> list) => list.Count == 0 ? default : list[Chance.Next(0, list.Count)];

    public static T? RemoveRandomItem<T>(this IList<T> list)
    {
        if (list.Count == 0)
            return default;
        var index = Chance.Next(0, list.Count);
        var item = list[index];
        list.RemoveAt(index);
        return item;
    }

    /// <summary>Shuffles the list in place, unlike LINQ's method of the same name, which returns a new sequence.</summary>
    public static void Shuffle<T>(this IList<T> list)
    {
        for (var i = 0; i < list.Count - 1; i++)
        {
            var other = Chance.Next(i, list.Count);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }
}

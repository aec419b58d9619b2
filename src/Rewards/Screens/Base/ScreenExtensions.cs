namespace KyrraSDK.UI;

/// <summary>Extension methods shared by the rewards screens.</summary>
public static class ScreenExtensions
{
    /// <summary>The most cards that a list builds, however many entries the server sends.</summary>
    public const int MaxCards = 200;

    private const int MaxNameLength = 80;

    /// <summary>Destroys the components' objects and empties the list.</summary>
    public static void DestroyAll<T>(this List<T> components)
        where T : Component
    {
        components.ForEach(static component => Scenes.Destroy(component.Object));
        components.Clear();
    }

    /// <summary>Builds and fills in a card for each entry, up to <see cref="MaxCards"/>.</summary>
    public static void AddCards<TCard, TEntry>(
        this List<TCard> cards,
        Template template,
        Transform parent,
        IEnumerable<TEntry> entries,
        Action<TCard, TEntry> draw
    )
        where TCard : Component
    {
        foreach (var entry in entries.Take(MaxCards))
        {
            var card = template.Build<TCard>(parent);
            draw(card, entry);
            cards.Add(card);
        }
    }

    /// <summary>Replaces a button's runtime listeners with one listener, or with none.</summary>
    public static void SetListener(this Button button, Action? listener)
    {
        button.Clicked.RemoveAll();
        if (listener != null)
            button.Clicked.Add(listener);
    }

    /// <summary>Shows untrusted text from the server or the player, truncated and with rich-text tags disabled.</summary>
    public static void SetPlainText(this Label label, string? text, int maxLength = MaxNameLength)
    {
        label.IsRich = false;
        label.Text = text.Truncate(maxLength);
    }

    public static string Truncate(this string? text, int maxLength = MaxNameLength) =>
        text?.Length > maxLength ? text[..maxLength] + "…" : text ?? "";
}

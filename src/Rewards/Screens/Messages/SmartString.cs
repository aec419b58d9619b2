using System.Text;

/// <summary>
/// A text template whose variable names are enclosed in separator characters. It can be bound to a label, which it keeps up to date.
/// </summary>
public class SmartString
{
    private static readonly PerHost<Dictionary<string, string>> keyValuePairs = new(static () => []);
    private static readonly PerHost<char> seperationCharacter = new(static () => '#');
    private static readonly PerHost<Action?> rebuild = new();

    public string stringValue;
    public Label? attachedText;

    /// <param name="seperator">Becomes the separator of all smart strings.</param>
    public SmartString(string baseValue, char seperator, Label? attached)
    {
        stringValue = baseValue;
        attachedText = attached;
        seperationCharacter.Value = seperator;
        if (attached != null)
            rebuild.Value += UpdateText;
    }

    public static void SetValue(string key, string value) => keyValuePairs.Value[key] = value;

    /// <summary>Returns the text with its variables replaced. After an unknown name, the next segment is read as a name too.</summary>
    public override string ToString()
    {
        var pieces = stringValue.Split(seperationCharacter.Value);
        var text = new StringBuilder();
        var isName = false;
        foreach (var (index, piece) in pieces.Index())
        {
            string? value = null;
            if (isName && (index == pieces.Length - 1 || !keyValuePairs.Value.TryGetValue(piece, out value)))
                continue;
            text.Append(value ?? piece);
            isName = !isName;
        }

        return text.ToString();
    }

    public virtual void UpdateText()
    {
        if (attachedText.IsAlive())
            attachedText.Text = ToString();
        else
            rebuild.Value -= UpdateText;
    }

    /// <summary>Rewrites every bound label.</summary>
    protected static void Rebuild() => rebuild.Value?.Invoke();
}

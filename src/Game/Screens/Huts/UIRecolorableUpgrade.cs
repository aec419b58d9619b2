/// <summary>Shows an element in its own colours or greyed.</summary>
public sealed class UIRecolorableUpgrade : Component
{
    private const float GreyStrength = 0.4f;
    private const float ShadowStrength = 0.3f;

    public Image? image;
    public Label? text;
    public bool useAutomaticColors = true;
    public Color startColor = Color.White;
    public Color shadowStartColor = Color.White;
    public Color altColor = Color.White;
    public Color shadowAltColor = Color.White;

    private bool savedColor;

    /// <summary>Switches between the original and the alternate colours, which are greyed automatically or set explicitly.</summary>
    public void SetColor(bool alternate)
    {
        SaveColors();
        if (useAutomaticColors)
            ApplyColors(alternate ? Grey(startColor) : startColor, alternate ? Grey(shadowStartColor) : shadowStartColor);
        else
            ApplyColors(alternate ? altColor : startColor, alternate ? shadowAltColor : shadowStartColor);
    }

    /// <summary>Sets a new original colour; the shadow becomes a darker shade of it.</summary>
    public void SetBaseColor(Color color)
    {
        FindParts();
        if (useAutomaticColors)
            ApplyColors(color, Color.Lerp(color, Color.Black, ShadowStrength));
        savedColor = false;
        SaveColors();
    }

    protected override void OnCreated()
    {
        FindParts();
        SaveColors();
    }

    private static Color Grey(Color color)
    {
        var luminance = (0.299f * color.R) + (0.587f * color.G) + (0.114f * color.B);
        return Color.Lerp(Color.Lerp(color, new Color(luminance, luminance, luminance), GreyStrength), Color.Black, GreyStrength);
    }

    private void FindParts()
    {
        image = Get<Image>();
        text = Get<Label>();
    }

    private void SaveColors()
    {
        if (savedColor)
            return;
        savedColor = true;
        startColor = text?.Color ?? image?.Tint ?? startColor;
        // A label's shadow uses its outline colour.
        shadowStartColor = text?.TextLook.OutlineColor ?? shadowStartColor;
    }

    private void ApplyColors(Color color, Color shadow)
    {
        if (image != null)
            image.Tint = color;
        if (text != null)
            text.TextLook = text.TextLook with { Color = color, OutlineColor = shadow };
    }
}

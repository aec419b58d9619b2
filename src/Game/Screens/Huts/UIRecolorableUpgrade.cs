/// <summary>Shows an element in its own colours or greyed.</summary>
public sealed class UIRecolorableUpgrade : Component
{
    public Image? image;
    public Label? text;
    public bool useAutomaticColors = true;
    public Color startColor = Color.White;
    public Color shadowStartColor = Color.White;
    public Color altColor = Color.White;
    public Color shadowAltColor = Color.White;

    public void SetColor(bool alternate) { } // TODO

    public void SetBaseColor(Color color) { } // TODO
}

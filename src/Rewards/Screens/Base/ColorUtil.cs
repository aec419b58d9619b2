namespace KyrraSDK.Util;

public static class ColorUtil
{
    /// <summary>White for a dark background, black for a light one.</summary>
    public static Color GetBestTextContrast(Color backgroundColor) =>
        (0.2126f * backgroundColor.R) + (0.7152f * backgroundColor.G) + (0.0722f * backgroundColor.B) < 0.5f ? Color.White : Color.Black;
}

namespace KyrraSDK;

/// <summary>Where on the screen the mascot speaks.</summary>
public enum TextBoxAlign
{
    TOP = 0,
    BOTTOM = 1,
    MIDDLE = 2,
}

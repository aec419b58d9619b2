namespace KyrraSDK;

/// <summary>The vertical position of the mascot's speech bubble.</summary>
public enum TextBoxAlign
{
    TOP = 0,
    BOTTOM = 1,
    MIDDLE = 2,
}

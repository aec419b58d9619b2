namespace KyrraSDK.UI;

/// <summary>The layouts of the message screen.</summary>
public enum MessageType
{
    REGULAR = 0,
    SUCCESS = 1,
    INFO = 2,
}

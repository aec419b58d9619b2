namespace KyrraSDK;

/// <summary>The reward of a Discord mission.</summary>
public class EventCategoryParameters
{
    public double flames;
}

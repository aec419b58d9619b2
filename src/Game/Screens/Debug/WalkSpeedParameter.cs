using Norvella.TesterGUI;

/// <summary>Lets testers change the walking speed of the player on its object.</summary>
public sealed class WalkSpeedParameter : Component, ICustomParameter
{
    public string ParameterName => "Walking speed factor";

    public (float Minimum, float Maximum) Range => (0.25f, 3);

    public float Value
    {
        get => Get<Player>()!.TesterSpeedFactor;
        set => Get<Player>()!.TesterSpeedFactor = value;
    }
}

namespace Driftrow.Content.Motions;

/// <summary>The animator controller of the travel screen: the boat rocks and the rows of waves scroll.</summary>
public static class TravelStates
{
    /// <summary>The distance between two wave crests.</summary>
    private const float Wavelength = 150;

    public static AnimatorController Controller { get; } =
        new(new AnimatorState("Sail", new Clip(2.4f, Sail, loops: true))) { IsUnscaled = true };

    private static void Sail(Rig rig, float time)
    {
        var (rise, roll) = MathF.SinCos(time * MathF.Tau);
        rig["Boat"].Move(12 * roll, 26 * rise).Rotate(0, 0, 7 * roll);
        rig["Far"].Move(-Wavelength * time, 8 * roll);
        rig["Middle"].Move(-Wavelength * 2 * time % Wavelength, 10 * rise);
        rig["Near"].Move(-Wavelength * 3 * time % Wavelength, -12 * roll);
        rig["Clouds"].Move(16 * rise, 0);
    }
}

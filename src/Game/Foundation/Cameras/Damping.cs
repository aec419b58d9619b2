/// <summary>Smooth movement without overshoot (a critically damped spring).</summary>
public static class Damping
{
    /// <summary>One step of critically damped movement.</summary>
    /// <param name="velocity">The current velocity, which the caller keeps between steps.</param>
    /// <param name="time">Approximate time to reach the target, in seconds.</param>
    /// <param name="delta">The time step, in seconds.</param>
    public static Vector3 Step(Vector3 from, Vector3 to, ref Vector3 velocity, float time, float delta)
    {
        var stiffness = 2 / Math.Max(time, 1e-4f);
        var decay = MathF.Exp(-stiffness * delta);
        var displacement = from - to;
        var change = (velocity + (displacement * stiffness)) * delta;
        velocity = (velocity - (change * stiffness)) * decay;
        return to + ((displacement + change) * decay);
    }
}

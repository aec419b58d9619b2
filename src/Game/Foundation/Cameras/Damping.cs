/// <summary>Movement like that of a spring that never swings past its end.</summary>
public static class Damping
{
    /// <summary>One step of critically damped movement.</summary>
    /// <param name="velocity">Kept by the caller from step to step.</param>
    /// <param name="time">About how many seconds the way takes.</param>
    /// <param name="delta">The length of the step.</param>
    public static Vector3 Step(Vector3 from, Vector3 to, ref Vector3 velocity, float time, float delta)
    {
        var stiffness = 2 / Math.Max(time, 1e-4f);
        var decay = MathF.Exp(-stiffness * delta);
        var way = from - to;
        var pull = (velocity + (way * stiffness)) * delta;
        velocity = (velocity - (pull * stiffness)) * decay;
        return to + ((way + pull) * decay);
    }
}

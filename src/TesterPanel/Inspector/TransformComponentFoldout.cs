/*
 * Draws three scale sliders and three position sliders for a transform, one per axis. Their limits
 * are worked out from the values at drawing time and do not move with later changes.
 */
namespace Norvella.TesterGUI;

[ComponentFoldout(typeof(Transform), overridable: true)]
public sealed class TransformComponentFoldout : IComponentFoldout
{
    private const string Axes = "XYZ";
    private const float PositionRange = 2;

    public void FillComponent(IElementFactory factory, Component component)
    {
        var transform = (Transform)component;
        foreach (var (axis, name) in Axes.Index())
        {
            // The slider runs from half to double the current scale: 3 gives 1.5 to 6.
            var scale = transform.LocalScale[axis];
            factory.AddSlider(
                $"Scale {name}",
                scale * 0.5f,
                scale * 2,
                scale,
                value => transform.LocalScale = WithAxis(transform.LocalScale, axis, value)
            );
        }

        foreach (var (axis, name) in Axes.Index())
        {
            var position = transform.LocalPosition[axis];
            factory.AddSlider(
                $"Pos {name}",
                position - PositionRange,
                position + PositionRange,
                position,
                value => transform.LocalPosition = WithAxis(transform.LocalPosition, axis, value)
            );
        }
    }

    /// <summary>
    /// The vector is a struct passed by value, so this changes a copy, and the caller must assign
    /// the result back. Callers read the vector anew at each change, which keeps the other two axes
    /// current.
    /// </summary>
    private static System.Numerics.Vector3 WithAxis(System.Numerics.Vector3 vector, int axis, float value)
    {
        vector[axis] = value;
        return vector;
    }
}

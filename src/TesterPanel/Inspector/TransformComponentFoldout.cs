namespace Norvella.TesterGUI;

[ComponentFoldout(typeof(Transform), overridable: true)]
public sealed class TransformComponentFoldout : IComponentFoldout
{
    private const string Axes = "XYZ";
    private const float Reach = 2;

    public void FillComponent(IElementFactory factory, Component component)
    {
        var transform = (Transform)component;
        foreach (var (axis, name) in Axes.Index())
        {
            var scale = transform.LocalScale[axis];
            factory.AddSlider(
                $"Scale {name}",
                scale * 0.5f,
                scale * 2,
                scale,
                value => transform.LocalScale = With(transform.LocalScale, axis, value)
            );
        }

        foreach (var (axis, name) in Axes.Index())
        {
            var place = transform.LocalPosition[axis];
            factory.AddSlider(
                $"Pos {name}",
                place - Reach,
                place + Reach,
                place,
                value => transform.LocalPosition = With(transform.LocalPosition, axis, value)
            );
        }
    }

    private static System.Numerics.Vector3 With(System.Numerics.Vector3 vector, int axis, float value)
    {
        vector[axis] = value;
        return vector;
    }
}

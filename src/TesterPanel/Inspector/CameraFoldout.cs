/*
 * Draws a slider from 0 to 360 degrees for a camera's field of view, writing each change straight
 * to the camera.
 */
namespace Norvella.TesterGUI;

[ComponentFoldout(typeof(Camera), overridable: true)]
public sealed class CameraFoldout : IComponentFoldout
{
    public void FillComponent(IElementFactory factory, Component component)
    {
        var camera = (Camera)component;
        factory.AddLabel("Camera");
        factory.AddSlider("Fov", lowValue: 0, highValue: 360, camera.FieldOfView, value => camera.FieldOfView = value);
    }
}

/*
 * Searches the loaded scenes each time the page is filled and adds a label and a slider per
 * parameter found. A slider starts at the parameter's value and writes each change back at once.
 */
namespace Norvella.TesterGUI;

/// <summary>The page with one slider for each <see cref="ICustomParameter"/> of the loaded scenes.</summary>
[DefaultVisibility(false)]
public sealed class CustomParameters : ITesterGUIFoldout
{
    public string Name => "Custom Params";

    public void FillContent(IElementFactory factory)
    {
        var parameters = Scenes.FindAll<ICustomParameter>();
        if (parameters.Count == 0)
        {
            factory.AddLabel("No custom parameter listeners found \n Add ParameterReceiver to the scene");
            factory.Content.Object.SetActive(false);
        }

        foreach (var parameter in parameters)
        {
            factory.AddLabel($"[{parameter.name}] {parameter.ParameterName}");
            // The caption is empty because the label above already names the parameter.
            factory.AddSlider("", parameter.Range.Minimum, parameter.Range.Maximum, parameter.Value, value => parameter.Value = value);
        }
    }
}

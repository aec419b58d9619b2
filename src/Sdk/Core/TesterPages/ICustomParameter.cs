using Driftrow.Engine;

namespace Norvella.TesterGUI;

/// <summary>A numeric parameter of a component that testers can tune.</summary>
public interface ICustomParameter
{
    string ParameterName { get; }

    float Value { get; set; }

    (float Minimum, float Maximum) Range { get; }

    /// <summary>The component's scene object; components already implement this property.</summary>
    SceneObject Object { get; }

    /// <summary>The object's name.</summary>
    string name => Object.Name;
}

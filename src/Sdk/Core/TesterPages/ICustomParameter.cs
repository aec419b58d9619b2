using Driftrow.Engine;

namespace Norvella.TesterGUI;

/// <summary>A component's number that testers may tune.</summary>
public interface ICustomParameter
{
    string ParameterName { get; }

    float Value { get; set; }

    (float Minimum, float Maximum) Range { get; }

    /// <summary>The object that carries the component; every component has it.</summary>
    SceneObject Object { get; }

    /// <summary>The object's name.</summary>
    string name => Object.Name;
}

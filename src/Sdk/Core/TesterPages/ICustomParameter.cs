using Driftrow.Engine;

namespace Norvella.TesterGUI;

/// <summary>A component's number that testers may tune.</summary>
public interface ICustomParameter
{
    string ParameterName { get; }

    float Value { get; set; }

    (float Minimum, float Maximum) Range { get; }

    SceneObject SceneObject { get; }

    string ObjectName { get; }
}

namespace Norvella.TesterGUI;

/// <summary>The installer backend's response to a version report.</summary>
public sealed class VersionResponseDto
{
    public List<CoreModuleDataWithStatus> entries = [];
}

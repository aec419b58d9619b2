namespace Driftrow.Backend.Installer;

/// <summary>One released version of an SDK module, with its known issues.</summary>
public sealed record ModuleRelease(
    string ModuleId,
    Version Version,
    DateTime Date,
    string Stream = "public",
    int Status = 0,
    string Details = ""
);

namespace Norvella.AppLinks;

/// <summary>A link that opened the app. It may carry sign-in secrets: never log its text.</summary>
public interface IAppLink
{
    string Domain { get; }

    /// <summary>The link exactly as it was received.</summary>
    string FullPath { get; }

    /// <summary>The query with its leading "?", escaped as in the link; empty when there is none.</summary>
    string RawQuery { get; }

    /// <summary>One text property for each query parameter, decoded.</summary>
    PropertyTree ParsedQuery { get; }
}

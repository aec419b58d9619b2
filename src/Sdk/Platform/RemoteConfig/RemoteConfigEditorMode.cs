namespace Norvella.Firebase;

/// <summary>Which app's values the game editor fetches; the running app does not read it.</summary>
public enum RemoteConfigEditorMode
{
    Disabled = 0,
    UseAndroidConfiguration = 1,
    UseWebglConfiguration = 2,
    UseIosConfiguration = 3,
}

using System.Globalization;
using Driftrow.Engine.Headless;

namespace Driftrow.Tests.Foundation;

/// <summary>An app on a machine whose owner writes decimals with a comma.</summary>
public abstract class GermanApp : IDisposable
{
    private readonly CultureInfo culture = CultureInfo.CurrentCulture;

    protected GermanApp() => CultureInfo.CurrentCulture = new CultureInfo("de-DE");

    protected HeadlessApp App { get; } = new();

    public void Dispose()
    {
        CultureInfo.CurrentCulture = culture;
        App.Dispose();
        GC.SuppressFinalize(this);
    }
}

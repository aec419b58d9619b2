/*
 * Posts one JSON entry per module and turns the reply into status records. CheckModules builds the
 * body with Entry and Quoted, waits for the call and passes a reply with status 200 to Read.
 * Failures take two ways: no reply throws, while a bad status or unreadable body is logged and
 * gives null.
 */
using System.Net;
using System.Net.Http;
using System.Text.Json;
using System.Threading.Tasks;
using Driftrow.Engine.Web;
using Norvella.ModuleInfo;
using SdkJson = Norvella.Serialization.Json.Json;

namespace Norvella.TesterGUI;

/// <summary>Sends the installed module versions to the installer backend, which returns the status of each.</summary>
public sealed class VersionChecker
{
    public const string ServerUrl = "https://installer.norvella.example";
    public const string APIRoute = "/api/v2/modules/version-report";

    private static readonly TimeSpan timeout = TimeSpan.FromSeconds(30);

    /// <returns>Null if the backend returned an error or an unreadable response.</returns>
    /// <exception cref="HttpRequestException">No response was received.</exception>
    public async Task<List<CoreModuleDataWithStatus>?> CheckModules(List<CoreModuleData> modules)
    {
        Log.Info("Checking modules...");
        var call = WebCall.Post(ServerUrl + APIRoute, $"{{\"entries\":[\n{string.Join(",\n", modules.Select(Entry))}]}}");
        call.Timeout = timeout;
        await call.Send();
        // A protocol error still carries a response, so it goes on to the status check below,
        // which logs its code and text.
        if (call.Result is not (WebResult.Success or WebResult.ProtocolError))
            throw new HttpRequestException(call.Error);
        if (call.Status == (int)HttpStatusCode.OK)
            return Read(call.Text);
        Log.ErrorFormat("Installer api returned a response with status : {0}", (HttpStatusCode)call.Status);
        Log.Error(call.Text);
        return null;
    }

    private static string Entry(CoreModuleData module) =>
        $"{{\n\t\"moduleId\":{Quoted(module.id)},\n\t\"version\":{Quoted(module.version)},\n"
        + $"\t\"stream\":{Quoted(module.subscriptionStream)}\n}}";

    /// <summary>
    /// Encode escapes the text but adds no quotation marks, so they are added here. Null is sent as
    /// an empty string.
    /// </summary>
    private static string Quoted(string? text) => $"\"{JsonEncodedText.Encode(text ?? "")}\"";

    private static List<CoreModuleDataWithStatus>? Read(string body)
    {
        try
        {
            // A body of "null" deserializes to null, which the caller treats like an unreadable
            // one.
            return SdkJson.DeserializeFromString<VersionResponseDto>(body)?.entries;
        }
        catch (Exception error)
        {
            Log.Error("[ModuleVersionChecker] Exception while deserializing response :" + error.Message);
            return null;
        }
    }
}

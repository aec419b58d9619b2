/*
 * Feeds theories with bad answers, which Of turns into replies that a ScriptedApi can give. A
 * keyword has to be spelled alike in the constructor and in the switch, since an unknown one is
 * sent as a body.
 */
using System.IO;
using System.Net.Http;
using System.Threading;

namespace Driftrow.Tests;

/// <summary>What a broken or malicious server may answer: the name of a misbehaviour, or the body itself.</summary>
public sealed class HostileAnswers : TheoryData<string>
{
    public HostileAnswers()
    {
        Add("500");
        Add("silence");
        Add("endless");
        Add("nested");
        Add("<html>Hello</html>");
        Add("null");
        Add("[null]");
        Add("""{"id":[],"balance":{},"list":7,"products":"x","accessToken":5,"refreshToken":true,"key":{},"treasureRollTime":"x"}""");
        // 1e999 lies beyond the range of a double, which ends near 1.8e308.
        Add("""{"balance":1e999,"playTimeLeft":1e999,"treasureRollTime":1e999,"list":[{"price":1e999}]}""");
        // The raw literal keeps the escapes, so the line break appears only once the JSON is
        // parsed.
        Add("""{"accessToken":"a\r\nX-Evil: 1","refreshToken":"b","url":"file:///bin/sh","link":"file:///bin/sh"}""");
    }

    public static Func<CancellationToken, Task<HttpResponseMessage>> Of(string answer) =>
        answer switch
        {
            "500" => ScriptedApi.Reply("{}", 500),
            "silence" => ScriptedApi.Reply("{}", delay: 3600),
            "endless" => static _ => Task.FromResult(new HttpResponseMessage { Content = new StreamContent(new EndlessStream()) }),
            "nested" => ScriptedApi.Reply(new string('[', 1000) + new string(']', 1000)),
            _ => ScriptedApi.Reply(answer),
        };

    private sealed class EndlessStream : MemoryStream
    {
        /// <summary>
        /// Otherwise the content would announce the stream's length of 0.
        /// </summary>
        public override bool CanSeek => false;

        /// <summary>
        /// Claims a full buffer each time and never 0, so a reader finds no end.
        /// </summary>
        public override ValueTask<int> ReadAsync(Memory<byte> buffer, CancellationToken cancellationToken = default) => new(buffer.Length);
    }
}

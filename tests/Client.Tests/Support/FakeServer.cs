using System.Net;
using System.Text;

namespace Vardholm.Client.Tests;

/// <summary>
/// Answers the client's calls without a network. What has no answer gets 404; <see cref="Silent"/> paths are never answered.
/// </summary>
public sealed class FakeServer : HttpMessageHandler
{
    readonly Dictionary<string, Func<string, (int Code, byte[] Body)>> answers = [];

    /// <summary>Every call in order, such as "POST /movement/to/ {"d":""}".</summary>
    public readonly List<string> Asked = [];
    public readonly HashSet<string> Silent = [];

    public void Answer(string path, string body, int code = 200) => Answer(path, _ => (code, body));

    /// <param name="answer">Given the body of the call.</param>
    public void Answer(string path, Func<string, (int Code, string Body)> answer) =>
        Answer(path, body => answer(body) is var (code, text) ? (code, Encoding.UTF8.GetBytes(text)) : default);

    /// <summary>Answers with a file.</summary>
    public void Answer(string path, Func<string, (int Code, byte[] Body)> answer) => answers[path] = answer;

    protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage call, CancellationToken stop)
    {
        var (path, body) = (call.RequestUri!.AbsolutePath, call.Content == null ? "" : await call.Content.ReadAsStringAsync(stop));
        Asked.Add($"{call.Method} {path} {body}".TrimEnd());
        if (Silent.Contains(path))
            await Task.Delay(Timeout.Infinite, stop);
        var (code, data) = answers.TryGetValue(path, out var answer) ? answer(body) : (404, []);
        return new((HttpStatusCode)code) { Content = new ByteArrayContent(data) };
    }
}

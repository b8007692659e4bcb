using System.Text.Json.Serialization;

namespace Vardholm.Client;

/// <summary>One row of the response-code table: what the client does with an answer of this code.</summary>
public sealed record HttpCode
{
    /// <summary>The client's own codes, beside those that the server sends.</summary>
    public const int TimedOut = 998,
        NoAnswer = 999;

    /// <summary>The HTTP status; the game's own codes travel as status too.</summary>
    public int code { get; init; }
    public string label { get; init; } = "";
    public string description { get; init; } = "";
    public VHRespType type { get; init; }

    /// <summary>How many failures of one address are allowed before the client gives up.</summary>
    public int reSendRequest { get; init; }
    public VHPopupAction action { get; init; }
    public bool mail { get; init; }
    public bool tracking { get; init; }
    public bool alerte { get; init; }

    public override string ToString() => $"HttpCode[type: {type}, action: {action}]";
}

[JsonConverter(typeof(JsonStringEnumConverter<VHRespType>))]
public enum VHRespType
{
    /// <summary>Goes to the caller.</summary>
    Ok,

    /// <summary>Is sent again, reported, or ends in a dialog.</summary>
    Error,

    /// <summary>The client acts on the code itself.</summary>
    Custom,
}

/// <summary>What the button of an error dialog does.</summary>
[JsonConverter(typeof(JsonStringEnumConverter<VHPopupAction>))]
public enum VHPopupAction
{
    Quit,
    Restart,
    Link,
    Close,
    NoPopup,
    WaitForReco,
}

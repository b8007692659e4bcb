namespace Vardholm.Client;

/// <summary>Asks for what happened in the clan since a date.</summary>
public sealed class ChatRequestFromDateModel(string date)
{
    /// <summary>How many entries at most.</summary>
    public int t = 200;
    public string d = date;
}

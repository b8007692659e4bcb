namespace Vardholm.Client;

/// <summary>The same for a label with tags; here every label has them.</summary>
public sealed class UITMPEventScript : UITextEventScript;

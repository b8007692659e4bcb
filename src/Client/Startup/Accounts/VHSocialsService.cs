namespace Vardholm.Client;

/// <summary>Phones switch their game service on here; a desktop has none.</summary>
public sealed class VHSocialsService;

namespace Vardholm.Client;

// What the rest of the client needs of the interface until src/Client/Ui has it.

public sealed class ArtworkBundle : Component;

/*
 * Sorts delivered archives to the components that keep them. Apply opens each file; Hand reads the
 * kind from the first piece of its title and passes the unpacked bundle on. The receivers read the
 * contents themselves, so bad data may surface on opening or only on loading.
 */
using System.Text.Json;

namespace Vardholm.Client;

/// <summary>
/// Opens the archives of art and sounds that the servers deliver and hands each to whoever keeps its kind. A name is the kind and the
/// version: "audio.1.zip".
/// </summary>
public sealed class AssetBundles() : ContentGroup("AssetBundles", 7)
{
    public override bool IsMandatory => false;

    protected override void Apply(IReadOnlyList<ContentFile> files)
    {
        // Caught per file, so a broken archive costs only itself and the rest are still handed
        // out.
        foreach (var file in files)
            try
            {
                Hand(new(file.Title), AssetBundle.Open(file.Data));
            }
            catch (Exception e) when (e is InvalidDataException or EndOfStreamException or JsonException or FormatException or OverflowException)
            {
                Log.Warning($"Bundle {file.Name} is left out: {e.Message}");
            }
    }

    static void Hand(ABPresetScriptable.BundleInfo info, AssetBundle bundle)
    {
        switch (info.Kind)
        {
            case "news":
                hub.inGameAssetBundle.LoadFromAssetBundle(bundle);
                break;
            case "avatars":
                hub.avatarEtendardCreator.LoadFromAssetBundle(bundle);
                break;
            case "soldier":
                hub.skillsSoldierRef.LoadFromAssetBundle(bundle);
                break;
            case "art":
                hub.artRef.LoadFromAssetBundle(bundle);
                break;
            case "audio":
                hub.audioBundle.LoadFromAssetBundle(bundle);
                break;
            case "cities":
                hub.environmentBundle.LoadFromAssetBundle(bundle);
                break;
            case "map":
                // Init refills the same tables that LoadEnvironment writes to, so it must run
                // first or it would put the built-in pictures back. The event comes last, when the
                // tables are final.
                hub.bundleRef.Init();
                hub.bundleRef.LoadEnvironment(bundle, info.Version);
                hub.bundleRef.UpdateDependance();
                break;
            default:
                Log.Warning($"Nobody keeps the bundle {info.name}");
                break;
        }
    }
}

using System.Numerics;

namespace Vardholm.Client;

/// <summary>What is to be seen where an army has arrived.</summary>
public sealed partial class GameGraphics
{
    const string BattleFeedBack = "BattleFeedBack";

    /// <summary>Plays until its node is destroyed, which is for the caller to do.</summary>
    /// <param name="type">"battle", "scout" or "internal".</param>
    /// <param name="city">None for a camp.</param>
    public Node GetAndDisplayBattleFX(Loc location, string type, CityData? city)
    {
        UIEventManager.TriggerEvent(Events.AUDIO_FX, BattleFeedBack);
        var look = (city == null ? "" : type) switch
        {
            "scout" => MapEffectLook.Scout,
            "internal" => MapEffectLook.Internal,
            _ => MapEffectLook.Battle,
        };
        return Spawn(look, Hex.World(location));
    }

    /// <summary>Ends by itself.</summary>
    public Node DisplayCaptureCity(Vector3 position) => Spawn(MapEffectLook.Capture, position);

    Node Spawn(MapEffectLook look, Vector3 at)
    {
        var effect = new Node { Components = [new MapEffect(look, at)] };
        Node.Add(effect);
        return effect;
    }
}

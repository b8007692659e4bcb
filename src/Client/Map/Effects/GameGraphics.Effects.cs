namespace Vardholm.Client;

/// <summary>What is to be seen where an army has arrived.</summary>
public sealed partial class GameGraphics
{
    /// <summary>Plays until its node is destroyed, which is for the caller to do.</summary>
    /// <param name="type">"battle", "scout" or "internal".</param>
    /// <param name="city">None for a camp.</param>
    public Node GetAndDisplayBattleFX(Loc location, string type, CityData? city, Relation attacker = Relation.Own)
    {
        var place = Hex.World(location);
        if (hub.battleStage.Sees(place))
            UIEventManager.TriggerEvent(Events.AUDIO_FX, Sounds.Battle);
        var look = (city == null ? "" : type) switch
        {
            "scout" => MapEffectLook.Scout,
            "internal" => MapEffectLook.Internal,
            _ => MapEffectLook.Battle,
        };
        var effect = new Node { Components = [new MapEffect(look, place)] };
        if (look == MapEffectLook.Battle)
            effect.Add(new Melee(Battlefield.At(place, city), attacker.Color()));
        Node.Add(effect);
        return effect;
    }
}

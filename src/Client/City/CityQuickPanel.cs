using System.Numerics;

namespace Vardholm.Client;

/// <summary>
/// Keeps the selected city at hand while the map moves: an attack from it at any time and, once it is out of sight, its name, its army and a
/// compass that points to it.
/// </summary>
public sealed partial class CityQuickPanel : Component
{
    const float updateEvery = 1;

    /// <summary>Seconds to fold or unfold.</summary>
    public float animationLength = .3f;

    /// <summary>The squared distance from which on the city counts as far.</summary>
    public float sqrDistance = 100;
    bool isInitialized,
        compassVisible = true;
    double nextUpdate,
        timeAnim;
    float angle;
    CityData? named;

    static CityData? City => hub.actionController.lastSelectedCity;

    protected override void OnSetUp() => UIEventManager.StartListening(nameof(FSMEvents.EventsName.LoadComplete), Initialize, Life);

    void Initialize(string _)
    {
        isInitialized = true;
        quickAttackBTN.Clicked = OnClickQuickAttack;
        focusBTN.Clicked = OnClickFocus;
        CompassShowAnimation(compassVisible ? 1 : 0);
        OnCityChange();
    }

    public void OnCityChange()
    {
        named = City;
        ShowCity();
    }

    void ShowCity()
    {
        cityNameTMP.Text = named?.name ?? "";
        nextUpdate = Scene.Clock.Now + updateEvery;
        cityArmyTMP.Text = NumberFormat.Format(Math.Truncate(City?.armyAmount ?? 0)) + " <sprite=0>";
    }

    protected override void OnUpdate()
    {
        if (!isInitialized || City is not { } city)
            return;
        if (city != named)
            OnCityChange();
        else if (Scene.Clock.Now >= nextUpdate)
            ShowCity();
        bool far = Vector3.DistanceSquared(hub.camController.focus, city.worldPosition) > sqrDistance;
        bool isFree = hub.fsmController.IsInState(UIStateMachine.PlainMap); // else a ring may stand where the plate would grow
        if (far != compassVisible && isFree && Scene.Clock.Now >= timeAnim)
            Fold(far);
        if (!far)
            return;
        angle = FocusArrow.Follow(angle, GetAngle());
        compassIMG.Turn = 180 - angle; // the needle's red end shows the way to the city
    }

    /// <summary>The bearing of what the camera looks at, as seen from the city: degrees from the upper edge of the picture to the left.</summary>
    public float GetAngle()
    {
        var d = hub.camController.focus - City!.worldPosition;
        float r = MathF.Sqrt(d.X * d.X + d.Z * d.Z);
        if (r < 1e-15f)
            return 0;
        float bearing = MathF.Acos(Math.Clamp(d.X / r, -1, 1)) * 180 / MathF.PI;
        return d.Z <= 0 ? -bearing : bearing;
    }

    void Fold(bool unfolds)
    {
        (compassVisible, focusBTN.Interactable) = (unfolds, unfolds);
        timeAnim = Scene.Clock.Now + animationLength;
        VHTweenManager.AddTween(Curve.EaseInOut, animationLength, Update, Update);

        void Update(float v) => CompassShowAnimation(unfolds ? v : 1 - v);
    }

    /// <summary>First the plate grows, then compass and name appear, the army last.</summary>
    void CompassShowAnimation(float v)
    {
        static float Part(float of) => Math.Clamp(of, 0, 1);
        SetWidth(Part(2 * v));
        compass.Opacity = Part(2 * (v - .5f));
        cityNameTMP.Opacity = Part((v - .5f) / .3f);
        cityArmyTMP.Opacity = Part((v - .7f) / .3f);
    }

    void OnClickQuickAttack()
    {
        if (City is { armyAmount: >= 1 })
            hub.fsmController.SetTrigger(Triggers.QuickAttack);
        else
            hub.popup.Tell(Utils.Text("VH_POPUP_EMPTYCITY"), VHPopUpType.PLAYER, Utils.Text("VH_POPUP_EMPTYCITY"));
        Ways.Close();
    }

    void OnClickFocus()
    {
        if (City is not { } city)
            return;
        hub.camController.TravelTo(city.cubePosition, () => hub.gameGraphics.DisplayHexagonOnSetFocus(city));
        UIEventManager.TriggerEvent(Events.RefreshVisibleCities);
    }
}

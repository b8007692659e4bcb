using System.Numerics;

namespace Vardholm.Client;

/// <summary>What of the interface depends on the map's camera, and what lies over everything.</summary>
public sealed partial class UIManager
{
    /// <summary>Nearer, the HUD is shown; farther, the overview of the kingdom.</summary>
    const float overviewDistance = 100;
    const float still = 1e-10f;

    Vector3 lastCamPosition;
    bool _hasCamChanged,
        _hasCamChangedAlreadyComputed;

    /// <summary>Over everything that waits for an answer.</summary>
    public readonly ConnectionLost connectionLost = new() { Active = false };

    /// <param name="zoomValue">The eye's distance to the ground.</param>
    public void SetUIVisibility(float zoomValue)
    {
        foreach (var group in (FadeGroup?[])[topButtonsCG, mainCG, bottomBackgroundBtnCG, attaqueBtnCG])
            group?.Show(zoomValue < overviewDistance);
        bool overview = zoomValue > overviewDistance;
        if (kingdomOverviewCG?.Here != !overview)
            return;
        if (overview)
            kgOverview.SetUp();
        kgOverview.home.TogglePanel();
        kingdomOverviewCG.Show(overview);
    }

    /// <summary>The eye has moved since the last frame. One answer for a whole frame.</summary>
    public bool HasCamChanged
    {
        get
        {
            if (!_hasCamChangedAlreadyComputed)
            {
                _hasCamChangedAlreadyComputed = true;
                _hasCamChanged = Vector3.DistanceSquared(Scene.Renderer.Camera.Place, lastCamPosition) >= still;
            }
            return _hasCamChanged;
        }
    }

    protected override void OnLateUpdate()
    {
        lastCamPosition = Scene.Renderer.Camera.Place;
        _hasCamChangedAlreadyComputed = false;
    }

    /// <summary>Sparks where the map is touched, in window pixels.</summary>
    public void DoTouchEffect(Vector2 pos)
    {
        if (touchEffect is not { Parent: Widget around } sparks || !Matrix3x2.Invert(around.OnWindow, out var back))
            return;
        sparks.From = Vector2.Transform(pos, back);
        sparks.Burst(8);
    }

    /// <summary>The server does not answer: the player waits, also over the picture of loading.</summary>
    public void DisplayCoLostPopup() => connectionLost.Active = true;

    public void DestroyDecoPopup() => connectionLost.Active = false;
}

using System.Numerics;

namespace Vardholm.Client;

/// <summary>Drag to move, wheel to zoom, click to choose. What begins on the interface never reaches the map.</summary>
public sealed partial class CamController
{
    /// <summary>Pixels: a hand that clicks is never quite still.</summary>
    const float clickReach = 5;

    /// <summary>Of a zoom that is still to come, the share that is left after a second.</summary>
    const float zoomLeftAfterSecond = 1e-7f;

    /// <summary>The point of the ground that the hand holds.</summary>
    Vector3 startPoint;
    Vector2 inputPosAtMouseDown;
    double startTime;
    bool isMoving;
    TutorialFSM.TutDamping damping;
    float zoomLeft;

    void ReadMouse()
    {
        var input = Scene.Input;
        if (input.Pressed)
            Press(input.Pointer);
        if (isMoving)
            MoveAction(input.Pointer);
        if (isMoving && input.Released)
            Release(input.Pointer);
        if (input.Wheel != 0)
            Turn(input);
    }

    bool InTutorialStep => !hub.tutorialFSM.IsCurrentStateNull();

    void Press(Vector2 at)
    {
        var ground = Ground(at);
        isMoving = false;
        hub.uiManager.DoTouchEffect(at);
        damping = hub.tutorialFSM.IsTutorialBlocked(at, ground);
        inputPosAtMouseDown = at;
        bool overUI = Utils.IsScreenPositionOverUI(at);
        if (damping != TutorialFSM.TutDamping.MAP && (damping == TutorialFSM.TutDamping.ALL || overUI))
            return;
        hub.gameGraphics.TouchGround(ground);
        if (InTutorialStep)
        {
            DoClick(ground);
            return;
        }
        glide.InertiaClear();
        startPoint = ground;
        startTime = Scene.Clock.Game;
        isMoving = !overUI;
    }

    /// <summary>Keeps the held point of the ground under the pointer, also while the wheel turns.</summary>
    void MoveAction(Vector2 at)
    {
        if (IsLocked || damping == TutorialFSM.TutDamping.MAP || InTutorialStep)
            return;
        var step = startPoint - Ground(at);
        glide.AddInertiaVector(-step, Scene.Clock.Delta);
        if (step != default)
            Place(place + step);
    }

    void Release(Vector2 at)
    {
        isMoving = false;
        if (InTutorialStep)
            return;
        bool click = Scene.Clock.Game - startTime <= conf.maxTime && Vector2.Distance(at, inputPosAtMouseDown) < clickReach;
        if (!click && !IsLocked)
        {
            glide.CalculateInertiaVector();
            return;
        }
        glide.InertiaClear();
        // Something may have come up under the hand since it was put down.
        if (click && !Utils.IsPressSpared && !hub.popup.PopupIsActive && !Utils.IsScreenPositionOverUI(at))
            DoClick(LabelAt(at)?.CityPos ?? Ground(at));
    }

    /// <summary>A city may also be chosen by its label.</summary>
    static CityUIFiller? LabelAt(Vector2 at) => Utils.WidgetAt(at) is { Tag: "City" } label ? label.Above<CityUIFiller>() : null;

    void DoClick(Vector3 at)
    {
        if (hub.mapDrawer.CheckClick(at, out var tile))
        {
            hub.actionController.ClicOnTile(tile);
            return;
        }
        hub.gameGraphics.RemoveHexagon();
        Ways.Close();
    }

    /// <summary>The buttons along the edge do nothing with the wheel.</summary>
    static bool IsOverMap(Vector2 at) =>
        !Utils.IsScreenPositionOverUI(at) || Utils.WidgetAt(at) is { } part && part.Above<HudRoom>() != null && part.Above<Scroll>() == null;

    void Turn(Input input)
    {
        if (IsLocked || hub.gameInfo.IsInOnboardingTutorial || InTutorialStep || !IsOverMap(input.Pointer))
            return;
        glide.InertiaClear();
        float goal = dist + zoomLeft;
        zoomLeft = Math.Clamp(goal + input.Wheel * conf.scroolSpeed(goal), conf.minDist, conf.maxDist) - dist;
    }

    /// <summary>A notch of the wheel is a large step: the eye takes it in a few frames, towards what lies under the pointer.</summary>
    void KeepZooming()
    {
        const float done = .01f;
        if (zoomLeft == 0)
            return;
        float step = MathF.Abs(zoomLeft) < done ? zoomLeft : zoomLeft * (1 - MathF.Pow(zoomLeftAfterSecond, Scene.Clock.Delta));
        zoomLeft = IsLocked ? 0 : zoomLeft - step;
        var under = Ground(Scene.Input.Pointer);
        ZoomCam(step);
        Place(place + under - Ground(Scene.Input.Pointer));
    }
}

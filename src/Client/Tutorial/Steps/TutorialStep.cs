namespace Vardholm.Client;

/// <summary>A step of a lesson: what is said and shown, and what the player has to do to go on.</summary>
public sealed class TutorialStep
{
    /// <summary>A city of the map whose tap completes the step.</summary>
    public enum Special
    {
        NONE,
        MY_MAIN_CITY,
        FIRST_NEUTRAL,
        SECOND_NEUTRAL,
        THIRD_NEUTRAL,
    }

    public string _id = "",
        textIdLocalisation = "";

    /// <summary>The steward speaks, instead of a plain plate.</summary>
    public bool advisor;
    public Area textRect = new();

    /// <summary>Raised as the step begins.</summary>
    public string[] onEnterEvent = [];

    /// <summary>The widget on which the hand shows a gesture, from the second place to the first. Both count from its lower left corner.</summary>
    public string itemToFocus = "";
    public Spot focusPosition = new(),
        focusPosition2 = new();
    public bool hasFocus;

    /// <summary>Seconds for the gesture there and back.</summary>
    public float Speed = 2;
    public float Delay;
    public bool mustFocusCity;

    /// <summary>Widgets whose tap completes the step.</summary>
    public string[] cliquables = [];
    public string specialCliquables = nameof(Special.NONE);

    /// <summary>The widget that lies in the light.</summary>
    public string itemToCircle = "";
    public bool drawCircle = true,
        square,
        showHand = true;
    public float fadeDelay;

    /// <summary>What has to happen in the game. Until then no tap counts.</summary>
    public string exitEvent = "";

    /// <summary>The next step; one that does not exist ends the lesson.</summary>
    public string exit_id = "";

    /// <summary>Where the lesson goes on when what the player should tap has gone, say because the line was cut.</summary>
    public string lost_id = "";

    /// <summary>Raised as soon as the step is completed.</summary>
    public string[] onExitEvent = [];

    /// <summary>The first step of a lesson that is remembered under <see cref="prefName"/>.</summary>
    public bool saveToPref;
    public string prefName = "",
        tracking = "";

    /// <summary>In canvas units, counted from the lower left.</summary>
    public sealed class Area
    {
        public float x,
            y,
            width,
            height;
    }

    public sealed class Spot
    {
        public float x,
            y;
    }

    public Special City => Enum.Parse<Special>(specialCliquables);

    public bool IsOnboarding => _id.Contains("OnBoarding", StringComparison.Ordinal);

    /// <summary>A tap anywhere goes on.</summary>
    public bool GoesOnAnywhere => exitEvent == "" && cliquables.Length == 0 && City == Special.NONE;

    /// <summary>The step is completed.</summary>
    public bool HasToExit { get; private set; }

    public void OnEnter()
    {
        HasToExit = false;
        foreach (var name in onEnterEvent)
            UIEventManager.TriggerEvent(name);
    }

    public void OnClick()
    {
        foreach (var name in onExitEvent)
            UIEventManager.TriggerEvent(name);
        HasToExit = true;
    }
}

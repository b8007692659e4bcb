/*
 * Builds the widgets of the splash screen and holds them as fields, which the class's other
 * methods fill, show and hide. Layout joins them into one tree and hands the error dialog its
 * actions. The picture and logo here are only a start: Init fetches the content's look and
 * SetSplashScreen lays it over them.
 */
namespace Vardholm.Client;

partial class SplashScreen
{
    SplashScreenScriptableObject splashScreen = new();
    readonly Panel splashScreenImage = new() { Look = SplashPicture.Paint };
    readonly Panel splashScreenLogo = new();
    readonly Stack title = new() { Width = 700, Height = 420 };
    /// <summary>
    /// Stands in for the logo: SetSplashScreen shows it only when the content brings none.
    /// </summary>
    readonly Column ownTitle = OwnTitle();
    readonly Label versionTxt = Corner(Anchor.BottomLeft),
        pID = Corner(Anchor.BottomRight),
        name = Corner(Anchor.BottomRight);
    readonly LoadingBar loadingBar = new();
    public readonly CreatePlayerPanel createPlayerPanel = new();
    readonly LoadingAlert alert = new();
    readonly DownloadPopup download = new();
    readonly LoadingErrorPopup loadingError = new();

    public Widget Layout()
    {
        name.Move = new(0, -34); // above the id
        name.Add(new RefreshTextByPrefs { Key = UserNameInputField.USER_NAME });
        splashScreenLogo.Add(ownTitle);
        title.Add(splashScreenLogo);
        // The tween scales the logo panel from 0 to 1, while SetSplashScreen scales the title
        // around it. On one widget, each would overwrite the other's scale.
        splashScreenLogo.Add(new AnimTitleTween { baseScale = default, finalScale = System.Numerics.Vector3.One });
        // The picture comes first and the error dialog last, so that a failure is seen over the
        // name question, the download and the alert.
        return new Panel // so that it appears as a whole
        {
            Name = "SplashScreen",
            Components = [this],
            Children =
            [
                splashScreenImage,
                title,
                new Panel { Children = [versionTxt, name, pID] },
                loadingBar.Layout(new DisplayLoadingStep().Layout()),
                createPlayerPanel.Layout(),
                download.Layout(),
                alert.Layout(),
                loadingError.Layout(CopyErrorInfoInClipBoard, OpenZendesk, () => hub.RestartGame()),
            ],
        };
    }

    static Column OwnTitle() =>
        new()
        {
            Gap = -24,
            Anchor = Anchor.Centre,
            Children =
            [
                new Stack { Anchor = Anchor.Centre, Children = [new Icon("attack", 210), new Icon("shield", 150) { Anchor = Anchor.Centre }] },
                new Label
                {
                    Style = Theme.Display with { EdgeWidth = 20 },
                    Align = .5f,
                    Components = [new SplashScreenLocalizator()],
                },
                new Rule { Dark = true },
            ],
        };

    static Label Corner(Anchor anchor) =>
        new()
        {
            Style = Theme.OnMap.At(26).In(Theme.CreamSoft) with { Face = Face.Body }, // a fair may lay snow below it
            Anchor = anchor,
            Margin = 16,
        };
}

namespace Vardholm.Client;

/// <summary>The back key does what the screen's back button does.</summary>
public sealed class RestoreAccountBackBtn : Component
{
    public required Button backBTN { get; init; }

    protected override void OnUpdate()
    {
        if (Scene.Input.Back)
            backBTN.Click();
    }
}

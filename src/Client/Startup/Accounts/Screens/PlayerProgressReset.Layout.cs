namespace Vardholm.Client;

partial class PlayerProgressReset
{
    readonly Label question = new()
    {
        Style = Theme.Strong,
        Align = .5f,
        Lines = 3,
    };
    readonly OwnNameField playerNameConfirmationIF = new() { Name = "ResetNameField" };
    readonly PriceButton resetBtn = new()
    {
        Name = "ResetButton",
        Size = ButtonSize.Large,
        Width = 560,
        Anchor = Anchor.Top,
    };
    readonly DangerButton confirmationBtn = new()
    {
        Name = "ConfirmResetButton",
        Size = ButtonSize.Large,
        Width = 560,
        Anchor = Anchor.Top,
    };
    readonly Column resetInfoPanel = Page(),
        confirmationPanel = Page();

    /// <summary>A page of the player's screen.</summary>
    public Widget Layout()
    {
        resetBtn.Clicked = ClicReset;
        confirmationBtn.Clicked = ClicConfirmReset;
        var text = new Prose("VH_RESET_TEXT");
        foreach (var row in new Widget[] { new Stage("city", 260), text, resetBtn })
            resetInfoPanel.Add(row);
        foreach (var row in new Widget[] { question, playerNameConfirmationIF, confirmationBtn })
            confirmationPanel.Add(row);
        return new Stack
        {
            Name = "PlayerProgressReset",
            Active = false,
            Components = [this],
            Children = [resetInfoPanel, confirmationPanel],
        };
    }

    static Column Page() =>
        new()
        {
            Gap = 24,
            Width = 900,
            Anchor = Anchor.Centre,
        };
}

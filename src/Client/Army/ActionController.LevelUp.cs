namespace Vardholm.Client;

/// <summary>Levels bought one after the other travel as one order.</summary>
public sealed partial class ActionController
{
    public bool isLevelingUp;

    public void OnClickLevelUpButton() { }

    void CheckComboEnd() { }

    void SendCombo() { }
}

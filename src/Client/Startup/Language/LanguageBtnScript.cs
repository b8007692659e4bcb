/*
 * Each tab carries its position in the list and hands it back to the panel when clicked; Layout
 * wires that click, and Setup supplies the text, the position and the panel.
 */
namespace Vardholm.Client;

/// <summary>One language, by the name that it has for itself.</summary>
public sealed class LanguageBtnScript : Component
{
    readonly Tab btnImg = new("language") { Grow = 0, Height = 76 };
    LanguagePanel? parent;
    int index;

    public Widget Layout()
    {
        btnImg.Clicked = OnClick;
        btnImg.Add(this);
        return btnImg;
    }

    public void Setup(string name, bool selected, int index, LanguagePanel parent)
    {
        (this.index, this.parent) = (index, parent);
        (btnImg.Text, btnImg.Chosen) = (name, selected);
        // The marker is only ever added, so a tab takes one Setup; Populate makes new tabs
        // instead.
        if (selected)
            btnImg.Add(new CentrageRapport());
    }

    public void OnClick() => parent?.SelectLanguage(index);
}

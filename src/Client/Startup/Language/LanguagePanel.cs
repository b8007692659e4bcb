/*
 * Lists the languages of Scene.Texts as tabs and carries a choice through to the rest of the
 * client. Becoming active runs Populate, which builds the tabs anew; a click returns through
 * SelectLanguage, which switches the texts, tells the others and closes the window. The position
 * in Scene.Texts.Languages is the only link between a tab and its language.
 */
namespace Vardholm.Client;

/// <summary>The languages that there are texts in. A choice shows at once, everywhere.</summary>
public sealed class LanguagePanel : Component
{
    readonly Column contentTransform = new() { Gap = 10, Margin = 8 };
    ParameterPanelScript? parameterPanelScript;

    public Widget Layout() =>
        new Stack
        {
            Name = "LanguagePanel",
            Active = false,
            Components = [this],
            Children =
            [
                new Panel { Look = Looks.Dim, Opacity = .6f },
                new Window
                {
                    TitleKey = "VH_LANGUAGE",
                    Width = 760,
                    Height = 860,
                    Back = () => Node.Active = false,
                    Page = new Scroll { Children = [contentTransform], Bar = Looks.ScrollBar },
                },
            ],
        };

    public void Setup(ParameterPanelScript parameterPanel) => parameterPanelScript = parameterPanel;

    protected override void OnEnable() => Populate();

    public void Populate()
    {
        // Without this, each opening would append the whole list again below the old one.
        contentTransform.DestroyChildren();
        var texts = Scene.Texts;
        for (int i = 0; i < texts.Languages.Count; i++)
        {
            // First throws when LanguageInfo.All has no entry of that name, so a language added to
            // the texts needs one there too.
            var language = LanguageInfo.All.First(l => l.Name == texts.Languages[i]);
            var button = new LanguageBtnScript();
            contentTransform.Add(button.Layout());
            button.Setup(language.Shown, language.Name == texts.Language, i, this);
        }
    }

    public void SelectLanguage(int index)
    {
        var texts = Scene.Texts;
        // Set before the calls below, so that whatever they read from the texts is already the new
        // language.
        texts.Language = texts.Languages[index];
        parameterPanelScript?.SetLanguage();
        hub.playfabService.ChangeLanguageOnPlayfab();
        hub.preferences.Set(VHLanguage.PREF_LANGUAGE, texts.Language);
        TimeRef.UpdateTranslation();
        UIEventManager.TriggerEvent(Events.NotAutoLanguageChangeTrigger, "null");
        Node.Active = false;
    }
}

namespace Vardholm.Client;

/// <summary>What the guide knows: chapters of questions.</summary>
public sealed class GuideCategoryList
{
    public List<QuestionsCategoryGuide> _questionGuide = [];

    public static GuideCategoryList Load() => Json.Read<GuideCategoryList>(Assets.Bytes("GameGuide"));
}

public sealed class QuestionsCategoryGuide
{
    public string _titleKey = "",
        icon = "";
    public List<QuestionsGuide> questionsList = [];
}

public sealed class QuestionsGuide
{
    public string _questionKey = "",
        _descriptionKey = "";
    public PaintedScene _image = new();

    /// <summary>A page of the web.</summary>
    public string gotoLink = "";

    /// <summary>The trigger of a screen, and after a "/" its tab.</summary>
    public string gotoPanel = "";

    /// <summary>The setting with the level from which that screen is open; empty: it always is.</summary>
    public string level = "";
}

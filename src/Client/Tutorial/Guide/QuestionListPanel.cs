/*
 * Starts at the first chapter whenever it is enabled, and on a choice lights that ribbon and hands
 * the chapter to the answer book.
 */
namespace Vardholm.Client;

/// <summary>The guide: a book of answers, with a ribbon for each chapter.</summary>
public sealed partial class QuestionListPanel : Component
{
    readonly GuideCategoryList questionCategoryGuide = GuideCategoryList.Load();

    protected override void OnEnable() => SelectQuestion(questionCategoryGuide._questionGuide[0]);

    void SelectQuestion(QuestionsCategoryGuide category)
    {
        // Compared by reference, so the category has to come from this very list.
        foreach (var (chapter, its) in chapters.Children.OfType<Chapter>().Zip(questionCategoryGuide._questionGuide))
            chapter.Chosen = its == category;
        visual.SetUp(category);
    }

    static void ExitGameGuide() => Ways.Close();
}

namespace Vardholm.Client;

/// <summary>Where the own player stands with the two daily quests.</summary>
public sealed class JsonDailyQuest
{
    public JsonQuest q1 = new();
    public JsonQuest q2 = new();

    public sealed class JsonQuest
    {
        public long v;

        /// <summary>The reward has been taken.</summary>
        public bool rW;
    }
}

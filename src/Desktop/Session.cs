using Vardholm.Client;

namespace Vardholm.Desktop;

/// <summary>One run of the game on a stage: the player's files, the scene and its loop.</summary>
sealed class Session : IDisposable
{
    readonly Journal journal;
    readonly IStage stage;

    public Session(DataFolder folder, IStage stage, IAudio audio)
    {
        this.stage = stage;
        journal = new(folder);
        Log.Written += Write;
        Device = new(folder, () => stage.Shot(Scene!), stage is WindowStage);
        Scene = new(new Clock(DateTime.UtcNow))
        {
            Renderer = stage.Renderer,
            Audio = audio,
            Device = Device,
            PaintingTime = stage is WindowStage ? .010 : double.PositiveInfinity,
            Failed = journal.Fault,
        };
        GameScene.Build(Scene, folder, new Preferences(folder));
        Loop = new(Scene, stage, Device);
    }

    public Scene Scene { get; }
    public Device Device { get; }
    public GameLoop Loop { get; }

    public void Dispose()
    {
        Scene.Quit();
        Log.Written -= Write;
        stage.Dispose();
        journal.Dispose();
    }

    void Write(string text, LogType1 type) => journal.Write(type == LogType1.neutral ? text : $"{type}: {text}");
}

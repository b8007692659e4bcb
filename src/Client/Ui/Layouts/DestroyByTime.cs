namespace Vardholm.Client;

/// <summary>Removes itself after a time; its object stays.</summary>
public class DestroyByTime : Component
{
    public float timeBeforeDestroy;
    double destroyTime;

    protected override void OnStart() => destroyTime = Scene.Clock.Game + timeBeforeDestroy;

    protected override void OnUpdate()
    {
        if (Scene.Clock.Game > destroyTime)
            Node.Remove(this);
    }
}

using System.Numerics;

namespace Vardholm.Client;

/// <summary>
/// Lets the map move on after a drag and come to rest. Speeds count for a frame of a sixtieth of a second, and longer or shorter frames
/// change nothing.
/// </summary>
public sealed class Glide(CameraConfigSO conf)
{
    const float frame = 1 / 60f,
        rest = .001f;

    readonly List<Vector3> lastDir = [];
    Vector3 inertiaVector;
    float inertiaSpeed;

    /// <summary>A step of the drag: from where it leads back to where it began.</summary>
    public void AddInertiaVector(Vector3 step, float seconds)
    {
        if (seconds <= 0)
            return;
        lastDir.Add(step * (frame / seconds));
        if (lastDir.Count > conf.inertiaMaxVector)
            lastDir.RemoveAt(0);
    }

    /// <summary>The drag has ended: its last steps count most.</summary>
    public void CalculateInertiaVector()
    {
        if (lastDir.Count == 0)
            return;
        Vector3 sum = default;
        for (int i = 0; i < lastDir.Count; i++)
            sum += lastDir[i] * (i + 1);
        var speed = sum / (conf.inertiaSpeedFading * lastDir.Count * (lastDir.Count + 1) / 2);
        lastDir.Clear();
        inertiaSpeed = MathF.Min(speed.Length(), conf.inertiaMaxSpeed);
        inertiaVector = speed.Length() > .00001f ? Vector3.Normalize(speed) : default;
    }

    public void InertiaClear()
    {
        lastDir.Clear();
        (inertiaVector, inertiaSpeed) = (default, 0);
    }

    /// <summary>How far to move in this frame.</summary>
    public Vector3 Next(float seconds)
    {
        if (inertiaSpeed == 0)
            return default;
        float frames = seconds / frame;
        var step = -inertiaSpeed * frames * inertiaVector;
        float loss = Math.Clamp(conf.camSmoothCurve[frame / conf.inertiaDuration], 0, 1);
        inertiaSpeed *= MathF.Pow(1 - loss, frames);
        if (inertiaSpeed < rest)
            inertiaSpeed = 0;
        return step;
    }
}

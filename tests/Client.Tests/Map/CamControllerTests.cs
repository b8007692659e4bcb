/*
 * Checks the map camera by feeding it pointer, wheel and key input frame by frame. The constructor
 * marks the game as loaded, lets the splash screen fade and centres the camera on a known tile.
 * Press and Release run one frame each and Drag one for each part of its way, so the order and
 * number of these calls shape the movement. Ground gives the point of the map under a pixel, by
 * which tests compare what the player would see. Two tests need no input and check the levels of
 * detail and the glide on their own.
 */
using System.Numerics;
using SkiaSharp;

namespace Vardholm.Client.Tests;

public sealed class CamControllerTests : IDisposable
{
    readonly TestScene test = TestScene.WithHub();
    readonly CamController camera;
    /// <summary>
    /// The pixel under which the camera's focus lies, half of 1280 by 720.
    /// </summary>
    readonly Vector2 middle = new(640, 360);

    public CamControllerTests()
    {
        test.Step();
        test.hub.gameInfo.SetGameIsLoad();
        UIEventManager.TriggerEvent(Events.CloseSplashScreen);
        test.Wait(1); // it fades
        camera = test.hub.camController;
        camera.GoToPosition(new(10, -4));
    }

    public void Dispose() => test.Dispose();

    Input Input => test.scene.Input;

    Vector3 Ground(Vector2 at) => test.scene.Renderer.Camera.Ground(at, test.scene.Renderer.Size);

    void Press(Vector2 at)
    {
        (Input.Pointer, Input.Pressed, Input.Down) = (at, true, true);
        test.Step();
    }

    void Release()
    {
        (Input.Released, Input.Down) = (true, false);
        test.Step();
    }

    /// <summary>
    /// Moves the pointer in equal parts: (-300, 120) in 20 frames is (-15, 6) a frame. An empty way
    /// holds it still for that many frames.
    /// </summary>
    void Drag(Vector2 way, int frames)
    {
        for (int i = 0; i < frames; i++)
        {
            Input.Pointer += way / frames;
            test.Step();
        }
    }

    static void Same(Vector3 a, Vector3 b, float near = .01f) => Assert.InRange(Vector3.Distance(a, b), 0, near);

    /// <summary>
    /// A distance equal to a limit still belongs to the nearer level: 20 gives 0 and 20.5 gives 1.
    /// Beyond the last limit the level is the number of limits, here 3.
    /// </summary>
    [Theory]
    [InlineData(20, 0)]
    [InlineData(20.5f, 1)]
    [InlineData(80, 2)]
    [InlineData(81, 3)]
    public void The_level_of_detail_changes_beyond_each_distance(float distance, int lod) =>
        Assert.Equal(lod, new CameraConfigSO { lodDist = [20, 40, 80] }.GetLOD(distance));

    [Fact]
    public void The_ground_sticks_to_the_hand_and_glides_on_when_let_go()
    {
        Same(Hex.World(new(10, -4)), Ground(middle));
        var held = Ground(middle);
        Press(middle);
        Drag(new(-300, 120), 20);
        Same(held, Ground(Input.Pointer));
        var before = camera.focus;
        Release();
        test.Wait(.2);
        var glided = camera.focus - before;
        // The drag took the focus from the first tile to its present place; a positive dot product
        // means that the glide goes on the same way.
        Assert.True(Vector3.Dot(glided, before - Hex.World(new(10, -4))) > 0, "it glides on in the direction of the drag");
        test.Wait(5);
        before = camera.focus;
        test.Wait(1);
        // The comparison is exact, so the glide must have ended and not just become slow.
        Assert.Equal(before, camera.focus);
    }

    [Theory]
    [InlineData(Key.Up, 0, -1)]
    [InlineData(Key.Down, 0, 1)]
    [InlineData(Key.Left, -1, 0)]
    [InlineData(Key.Right, 1, 0)]
    public void An_arrow_key_brings_what_lies_that_way(Key key, float x, float y)
    {
        var (before, there) = (Ground(middle), Ground(middle + new Vector2(x, y) * 100));
        Input.Keys.Add(key);
        test.Step();
        test.Wait(2);
        // The wanted direction is read from the screen, from a point 100 pixels that way, so the
        // test does not depend on how the camera is turned.
        Assert.True(Vector3.Dot(Ground(middle) - before, there - before) > 0);
    }

    [Fact]
    public void The_map_is_told_of_a_move_only_when_it_is_long()
    {
        camera.GoToPosition(new(731, -402)); // where numbers have few digits left behind the point
        Input.Wheel = -1;
        test.Wait(1);
        int told = 0;
        camera.lodValue.RegisterAndGetValue(_ => told++);
        Press(middle);
        // One pixel across and half a pixel down in each frame add up to too short a way to be
        // told. The 300 pixels that follow must be told at least once, yet not in each of their 20
        // frames.
        Drag(new(20, 10), 20);
        Assert.Equal(0, told);
        Drag(new(300, 0), 20);
        Assert.InRange(told, 1, 15);
    }

    [Fact]
    public void A_hand_that_stops_before_letting_go_throws_nothing()
    {
        Press(middle);
        Drag(new(-300, 120), 20);
        // Unlike in the gliding test, 20 frames at rest lie between the movement and the release,
        // so the speed of the drag must be forgotten.
        Drag(default, 20);
        var before = camera.focus;
        Release();
        test.Wait(.5);
        Same(before, camera.focus);
    }

    [Fact]
    public void The_wheel_zooms_within_bounds_towards_the_pointer()
    {
        Input.Pointer = new(900, 200);
        var under = Ground(Input.Pointer);
        float dist = camera.dist;
        Input.Wheel = 1;
        test.Wait(1);
        Assert.True(camera.dist > dist);
        Same(under, Ground(Input.Pointer), .05f);
        // The told level runs against the distance here: 0 at the farthest and 4 at the nearest.
        // Thirty notches go as far as the bounds allow, and two seconds let the zoom settle.
        foreach (var (wheel, end, lod) in new[] { (1, camera.conf.maxDist, 0), (-1, camera.conf.minDist, 4) })
        {
            for (int notch = 0; notch < 30; notch++)
            {
                Input.Wheel = wheel;
                test.Step();
            }
            test.Wait(2);
            Assert.Equal(end, camera.dist, .02f);
            Assert.Equal(lod, camera.lodValue.value);
        }
    }

    [Fact]
    public void What_begins_on_the_interface_never_reaches_the_map()
    {
        var clicks = 0;
        test.scene.Find("CameraCanvas")!
            .Add(
                new Button
                {
                    Width = 400,
                    Height = 200,
                    Anchor = Anchor.Centre,
                    Clicked = () => clicks++,
                }
            );
        test.Step();
        var before = (camera.focus, camera.dist);
        Input.Pointer = middle;
        Input.Wheel = 1;
        test.Step();
        Press(middle);
        Release();
        Assert.Equal(1, clicks);
        Press(middle);
        // The button reaches 200 pixels to each side of the middle, so this drag leaves it. The
        // map must stay still all the same, because the press began on the button.
        Drag(new(500, 0), 10);
        Release();
        test.Wait(1);
        Assert.Equal(before, (camera.focus, camera.dist));
    }

    [Fact]
    public void A_lock_holds_the_camera_against_the_hand_only()
    {
        UIEventManager.TriggerEvent(nameof(FSMEvents.EventsName.LockCamera));
        var before = (camera.focus, camera.dist);
        Press(middle);
        Drag(new(300, 0), 10);
        Input.Wheel = 2;
        Release();
        test.Wait(1);
        Assert.Equal(before, (camera.focus, camera.dist));
        // The lock is still on, but a move ordered by code goes through.
        camera.GoToPosition(new(3, 3));
        Same(Hex.World(new(3, 3)), camera.focus);
    }

    [Fact]
    public void The_last_steps_of_a_drag_count_most_and_frames_of_any_length_glide_alike()
    {
        var conf = new CameraConfigSO();
        var glide = new Glide(conf);
        foreach (int length in new[] { 1, 1, 4 })
            glide.AddInertiaVector(Vector3.UnitX * length, 1 / 60f);
        glide.CalculateInertiaVector();
        // A plain average of 1, 1 and 4 would be 2. Weights of 1, 2 and 3 give (1 + 2 + 12) / 6 =
        // 2.5, and the sign turns because the camera moves against the hand.
        Same(new(-2.5f, 0, 0), glide.Next(1 / 60f), .0001f);

        float Way(int frameRate)
        {
            var other = new Glide(conf);
            // The speed is 60 a second at any frame rate: a step of 3 at 20 frames a second, of
            // 0.5 at 120. The ways glided in five seconds may then differ by a tenth at most.
            other.AddInertiaVector(Vector3.UnitX * 60 / frameRate, 1f / frameRate);
            other.CalculateInertiaVector();
            return Enumerable.Range(0, frameRate * 5).Sum(_ => other.Next(1f / frameRate).X);
        }
        Assert.InRange(Way(20) / Way(120), .9f, 1.1f);
    }
}

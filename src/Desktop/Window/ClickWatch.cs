using System.Runtime.InteropServices;

namespace Vardholm.Desktop;

/// <summary>
/// Counts how often the left button went down. The window library only tells whether it is down now, so it misses a click that
/// begins and ends within one frame, as touchpads and remote hands make them. Only on X; elsewhere it counts nothing.
/// </summary>
sealed unsafe partial class ClickWatch : IDisposable
{
    const int Generic = 35,
        RawPress = 15,
        RawRelease = 16,
        LeftButton = 1,
        AllMasters = 1;
    readonly nint display;
    readonly int extension;

    public ClickWatch()
    {
        if (!OperatingSystem.IsLinux())
            return;
        try
        {
            display = XOpenDisplay(null);
            int major = 2,
                minor = 2;
            if (
                display == 0
                || XQueryExtension(display, "XInputExtension", out extension, out _, out _) == 0
                || XIQueryVersion(display, ref major, ref minor) != 0
            )
                return;
            int wanted = 1 << RawPress | 1 << RawRelease;
            var mask = new EventMask(AllMasters, sizeof(int), &wanted);
            XISelectEvents(display, XDefaultRootWindow(display), &mask, 1);
            XFlush(display);
        }
        catch (DllNotFoundException)
        {
            // A window without this help still works.
        }
    }

    public int Presses { get; private set; }

    /// <summary>Since the last press: the window library tells of it, if not yet, then in the next frame.</summary>
    public bool IsHeld { get; private set; }

    public void Read()
    {
        if (display == 0)
            return;
        var e = stackalloc GenericEvent[4]; // the library writes up to 192 bytes
        while (XPending(display) > 0)
        {
            XNextEvent(display, e);
            if (e->Type != Generic || e->Extension != extension || XGetEventData(display, e) == 0)
                continue;
            if (e->Kind is RawPress or RawRelease && e->Data->Detail == LeftButton)
            {
                IsHeld = e->Kind == RawPress;
                Presses += IsHeld ? 1 : 0;
            }
            XFreeEventData(display, e);
        }
    }

    public void Dispose()
    {
        if (display != 0)
            _ = XCloseDisplay(display);
    }

    readonly record struct EventMask(int Device, int Length, nint Mask)
    {
        public EventMask(int device, int length, int* mask)
            : this(device, length, (nint)mask) { }
    }

    [StructLayout(LayoutKind.Explicit, Size = 56)]
    struct GenericEvent
    {
        [FieldOffset(0)]
        public int Type;

        [FieldOffset(32)]
        public int Extension;

        [FieldOffset(36)]
        public int Kind;

        [FieldOffset(48)]
        public RawEvent* Data;
    }

    [StructLayout(LayoutKind.Explicit)]
    struct RawEvent
    {
        [FieldOffset(56)]
        public int Detail;
    }

    internal const string X = "libX11.so.6";
    const string Xi = "libXi.so.6";

    [LibraryImport(X, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XOpenDisplay(string? name);

    [LibraryImport(X)]
    private static partial int XCloseDisplay(nint display);

    [LibraryImport(X)]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport(X, StringMarshalling = StringMarshalling.Utf8)]
    private static partial int XQueryExtension(nint display, string name, out int code, out int firstEvent, out int firstError);

    [LibraryImport(X)]
    private static partial int XFlush(nint display);

    [LibraryImport(X)]
    private static partial int XPending(nint display);

    [LibraryImport(X)]
    private static partial int XNextEvent(nint display, GenericEvent* e);

    [LibraryImport(X)]
    private static partial int XGetEventData(nint display, GenericEvent* e);

    [LibraryImport(X)]
    private static partial void XFreeEventData(nint display, GenericEvent* e);

    [LibraryImport(Xi)]
    private static partial int XIQueryVersion(nint display, ref int major, ref int minor);

    [LibraryImport(Xi)]
    private static partial int XISelectEvents(nint display, nint window, EventMask* masks, int count);
}

using System.Runtime.InteropServices;
using Vantor.Desktop.Graphics;

namespace Vantor.Desktop.Hosting;

/// <summary>What the game asks of a Linux desktop past Raylib. On any other system there is nobody to ask.</summary>
static unsafe partial class XServer
{
    const int ClientMessage = 33, Toggle = 2, FromProgram = 1;

    /// <summary>The events that a window manager asks the root window for.</summary>
    const nint ForManager = (1 << 19) | (1 << 20);

    /// <summary>Whether no key is down at all, whoever has the keyboard. False if nobody can tell.</summary>
    public static bool AreKeysUp
    {
        get
        {
            if (Display is 0)
                return false;
            byte* bits = stackalloc byte[32];
            XQueryKeymap(Display, bits);
            return !new ReadOnlySpan<byte>(bits, 32).ContainsAnyExcept((byte)0);
        }
    }

    static nint Display => OperatingSystem.IsLinux() ? OpenGL.XDisplay : 0;

    /// <summary>Has the window manager do it, which knows its panels and monitors. Returns whether there is one.</summary>
    public static bool ToggleFullScreen()
    {
        if (Display is 0 || XGetSelectionOwner(Display, Atom("WM_S0")) is 0)
            return false;
        XGetInputFocus(Display, out nint window, out _);   // Raylib doesn't tell the window's number, but whoever presses F11 is in it
        var wish = new Message
        {
            Kind = ClientMessage,
            Window = window,
            Topic = Atom("_NET_WM_STATE"),
            BitsPerValue = 32,
            Action = Toggle,
            State = Atom("_NET_WM_STATE_FULLSCREEN"),
            Source = FromProgram,
        };
        XSendEvent(Display, XDefaultRootWindow(Display), 0, ForManager, &wish);
        XFlush(Display);
        return true;
    }

    static nint Atom(string name) => XInternAtom(Display, name, 0);

    [LibraryImport("libX11.so.6")]
    private static partial int XQueryKeymap(nint display, byte* bits);

    [LibraryImport("libX11.so.6", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint XInternAtom(nint display, string name, int onlyIfExists);

    [LibraryImport("libX11.so.6")]
    private static partial nint XGetSelectionOwner(nint display, nint selection);

    [LibraryImport("libX11.so.6")]
    private static partial int XGetInputFocus(nint display, out nint window, out int revertTo);

    [LibraryImport("libX11.so.6")]
    private static partial nint XDefaultRootWindow(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XSendEvent(nint display, nint window, int propagates, nint listeners, Message* message);

    [LibraryImport("libX11.so.6")]
    private static partial int XFlush(nint display);

    /// <summary>Xlib's layout of a client message. It copies as much as its largest event takes.</summary>
    [StructLayout(LayoutKind.Sequential, Size = 192)]
    struct Message
    {
        public int Kind;
        public nuint Serial;
        public int IsSent;
        public nint Display;
        public nint Window;
        public nint Topic;
        public int BitsPerValue;
        public nint Action;
        public nint State;
        public nint SecondState;
        public nint Source;
    }
}

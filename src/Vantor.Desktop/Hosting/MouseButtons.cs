using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using Raylib_cs;
using Vantor.Desktop.Graphics;

namespace Vantor.Desktop.Hosting;

/// <summary>
/// Every press and release of the left and right mouse buttons, overheard on its way from the desktop to Raylib.
/// Raylib keeps only a button's last state, and so forgets a tap on a trackpad, or a click within one slow frame.
/// </summary>
static unsafe partial class MouseButtons
{
    static readonly ConcurrentQueue<Change> Heard = [];

    /// <summary>Once, when the window is open. On a desktop that offers no way, nothing is ever heard.</summary>
    public static void Listen()
    {
        if (OperatingSystem.IsLinux())
            X11.Listen();
        else if (OperatingSystem.IsWindows())
            Windows.Listen();
        else
            Glfw.Listen();
    }

    /// <summary>The oldest change that wasn't taken yet, with the pointer's place as Raylib counts it.</summary>
    public static bool TryTake(out Change change) => Heard.TryDequeue(out change);

    public readonly record struct Change(Vector2 Place, bool IsLeft, bool IsDown);

    /// <summary>Xlib lets a program step in where it decodes the events of a kind.</summary>
    static partial class X11
    {
        const int ButtonPress = 4, ButtonRelease = 5, Left = 1, Right = 3;

        static delegate* unmanaged<nint, nint, WireEvent*, int> _decode;

        public static void Listen()
        {
            if (OpenGL.XDisplay is not 0 and var display)
            {
                _decode = XESetWireToEvent(display, ButtonPress, &Hear);
                XESetWireToEvent(display, ButtonRelease, &Hear);   // Xlib has one decoder for both
            }
        }

        [UnmanagedCallersOnly]
        static int Hear(nint display, nint decoded, WireEvent* wire)
        {
            bool isDown = (wire->Kind & 0x7F) == ButtonPress;   // the top bit marks those that programs send
            if (wire->Button is Left or Right)
                Heard.Enqueue(new(new(wire->X, wire->Y), wire->Button == Left, isDown));
            return _decode(display, decoded, wire);
        }

        [LibraryImport("libX11.so.6")]
        private static partial delegate* unmanaged<nint, nint, WireEvent*, int> XESetWireToEvent(
            nint display, int kind, delegate* unmanaged<nint, nint, WireEvent*, int> decode);

        [StructLayout(LayoutKind.Explicit)]
        struct WireEvent
        {
            [FieldOffset(0)] public byte Kind;
            [FieldOffset(1)] public byte Button;
            [FieldOffset(24)] public short X;
            [FieldOffset(26)] public short Y;
        }
    }

    /// <summary>A hook on the mouse messages of this thread alone.</summary>
    static partial class Windows
    {
        const int MouseHook = 7, Taken = 0, LeftDown = 0x201, LeftUp = 0x202, RightDown = 0x204, RightUp = 0x205;

        public static void Listen() => SetWindowsHookExW(MouseHook, &Hear, 0, GetCurrentThreadId());

        [UnmanagedCallersOnly]
        static nint Hear(int code, nint message, nint details)
        {
            if (code == Taken && message is LeftDown or LeftUp or RightDown or RightUp)
                Heard.Enqueue(new(Raylib.GetMousePosition(), message is LeftDown or LeftUp, message is LeftDown or RightDown));
            return CallNextHookEx(0, code, message, details);
        }

        [LibraryImport("user32")]
        private static partial nint SetWindowsHookExW(int kind, delegate* unmanaged<int, nint, nint, nint> hook, nint module, uint thread);

        [LibraryImport("user32")]
        private static partial nint CallNextHookEx(nint hook, int code, nint message, nint details);

        [LibraryImport("kernel32")]
        private static partial uint GetCurrentThreadId();
    }

    /// <summary>Only Raylib's library for macOS exports the functions of GLFW, on which it is built.</summary>
    static class Glfw
    {
        const int Left = 0, Right = 1, Press = 1;

        static delegate* unmanaged<nint, int, int, int, void> _tellRaylib;

        public static void Listen()
        {
            if (NativeLibrary.TryLoad(Raylib.NativeLibName, typeof(Raylib).Assembly, null, out nint library)
                && NativeLibrary.TryGetExport(library, "glfwGetCurrentContext", out nint getWindow)
                && NativeLibrary.TryGetExport(library, "glfwSetMouseButtonCallback", out nint setListener))
            {
                nint window = ((delegate* unmanaged<nint>)getWindow)();
                delegate* unmanaged<nint, int, int, int, void> hear = &Hear;
                _tellRaylib = (delegate* unmanaged<nint, int, int, int, void>)((delegate* unmanaged<nint, void*, void*>)setListener)(window, hear);
            }
        }

        [UnmanagedCallersOnly]
        static void Hear(nint window, int button, int action, int modifiers)
        {
            if (button is Left or Right)
                Heard.Enqueue(new(Raylib.GetMousePosition(), button == Left, action == Press));
            if (_tellRaylib != null)
                _tellRaylib(window, button, action, modifiers);
        }
    }
}

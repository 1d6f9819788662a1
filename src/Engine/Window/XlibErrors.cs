using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Quillfen.Engine;

/// <summary>Xlib ends a program that doesn't take its errors. A broken OpenGL driver causes one while the window is made.</summary>
internal static unsafe partial class XlibErrors
{
    /// <summary>Errors are only logged from now on. Call it where SDL uses X11: elsewhere the library may be missing.</summary>
    public static void Survive() => SetHandler(&Note);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int Note(nint display, Error* error)
    {
        Log.Info("X11 has refused request {0}.{1} with error {2}", error->Request, error->MinorRequest, error->Code);
        return 0;
    }

    [LibraryImport("libX11.so.6", EntryPoint = "XSetErrorHandler")]
    private static partial nint SetHandler(delegate* unmanaged[Cdecl]<nint, Error*, int> handler);

    /// <summary>The beginning of Xlib's XErrorEvent.</summary>
    [StructLayout(LayoutKind.Sequential)]
    private readonly struct Error
    {
        private readonly int _type;
        private readonly nint _display;
        private readonly nuint _resource, _serial;
        public readonly byte Code, Request, MinorRequest;
    }
}

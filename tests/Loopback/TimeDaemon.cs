using System.Diagnostics;
using System.Net;
using System.Net.Sockets;

namespace Loopback;

/// <summary>Chrony, a real time server, as <c>./test</c> has unpacked it. It tells this computer's time, and never sets it.</summary>
public sealed class TimeDaemon : IDisposable
{
    static readonly string Program = Path.GetFullPath("../.peers/chrony/usr/sbin/chronyd", new GameSetup().ContentFolder);

    readonly DirectoryInfo _folder = Directory.CreateTempSubdirectory();
    readonly Process _process;

    public TimeDaemon()
    {
        // With "-t" it ends by itself, should the tests crash.
        string[] arguments =
        [
            "-d", "-x", "-U", "-u", Environment.UserName, "-t", "300", $"port {Address.Port}", "bindaddress 127.0.0.1", "bindaddress ::1",
            "allow 127.0.0.1", "local stratum 8", "cmdport 0", "bindcmdaddress /", $"pidfile {Path.Combine(_folder.FullName, "pid")}",
        ];
        _process = Process.Start(new ProcessStartInfo(Program, arguments) { RedirectStandardError = true })!;
    }

    /// <summary>Why a test that needs the server has to be skipped here; null if it needn't.</summary>
    public static string? Lack => File.Exists(Program) ? null : "'chronyd' isn't there. On Debian, ./test fetches it.";

    /// <summary>It listens there a moment after its start.</summary>
    public IPEndPoint Address { get; } = UnusedAddress();

    /// <summary>Its last words, if it has given up.</summary>
    public string? Failure => _process.HasExited ? _process.StandardError.ReadToEnd() : null;

    /// <summary>A UDP port of the loopback address on which nobody listens.</summary>
    public static IPEndPoint UnusedAddress()
    {
        using var socket = new UdpClient(new IPEndPoint(IPAddress.Loopback, 0));
        return (IPEndPoint)socket.Client.LocalEndPoint!;
    }

    public void Dispose()
    {
        _process.Kill();
        _process.WaitForExit();
        _process.Dispose();
        _folder.Delete(recursive: true);
    }
}

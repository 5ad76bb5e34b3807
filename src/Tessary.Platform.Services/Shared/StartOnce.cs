using System.Runtime.CompilerServices;
using Tessary.Platform.Logging;

namespace Tessary.Platform.Shared;

/// <summary>The state of a service that starts once, and may try again after a failure. It logs each turn in its caller's name.</summary>
sealed class StartOnce(string service, IPlatformLogger logger)
{
    public bool IsStarting { get; private set; }
    public bool IsStarted { get; private set; }

    /// <summary>False, with an error in the log, while a start is under way and after one has succeeded.</summary>
    public bool TryBegin([CallerMemberName] string caller = "", [CallerLineNumber] int line = 0, [CallerFilePath] string file = "")
    {
        if (IsStarting || IsStarted)
        {
            logger.LogError($"Ignoring request to initialize {service} because it was already requested before", caller, line, file);
            return false;
        }
        IsStarting = true;
        return true;
    }

    public void Succeed([CallerMemberName] string caller = "", [CallerLineNumber] int line = 0, [CallerFilePath] string file = "")
    {
        (IsStarting, IsStarted) = (false, true);
        logger.LogInfo($"{service} service was successfully initialized", caller, line, file);
    }

    /// <param name="cause">What follows "because" in the log.</param>
    public void Fail(
        string cause, object error, [CallerMemberName] string caller = "", [CallerLineNumber] int line = 0, [CallerFilePath] string file = "")
    {
        IsStarting = false;
        logger.LogError($"Failed to initialize the {service} service because {cause}: {error}", caller, line, file);
    }
}

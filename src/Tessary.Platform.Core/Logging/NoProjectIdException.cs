namespace Tessary.Platform.Logging;

/// <summary>The log service couldn't tell whose lines it is sent.</summary>
public sealed class NoProjectIdException()
    : Exception("You attempted to create a logger instance with remote logging enabled, but no project identifier was set.");

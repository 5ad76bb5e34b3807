namespace Tessary.Platform.Logging;

/// <summary>Turns a record into the text of a line.</summary>
public interface IFormatter
{
    string Format(object? value);
}

using System.Runtime.CompilerServices;

namespace CorvaneCore.Logging;

/// <summary>The interpolated text of a trace or debug line. Unless the logger writes such lines, not even its holes are evaluated.</summary>
[InterpolatedStringHandler]
public ref struct DetailText
{
    readonly bool _isWanted;
    DefaultInterpolatedStringHandler _text;

    public DetailText(int literalLength, int formattedCount, ILogger logger, out bool isWanted)
    {
        _isWanted = isWanted = logger.IsEnabled(LogLevel.Debug);   // whoever takes traces takes these too
        if (isWanted)
            _text = new(literalLength, formattedCount);
    }

    public void AppendLiteral(string literal) => _text.AppendLiteral(literal);

    public void AppendFormatted<T>(T value, int alignment = 0, string? format = null) => _text.AppendFormatted(value, alignment, format);

    internal void WriteTo(ILogger logger, LogLevel level)
    {
        if (_isWanted)
            logger.Log(level, _text.ToStringAndClear());
    }
}

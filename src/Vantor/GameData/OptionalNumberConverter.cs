using CsvHelper;
using CsvHelper.Configuration;
using CsvHelper.TypeConversion;

namespace Vantor.GameData;

/// <summary>A number whose column or cell may be left out is 0 then. A cell that is there but empty is a mistake.</summary>
sealed class OptionalNumberConverter<T>(ITypeConverter number) : ITypeConverter where T : struct
{
    public object? ConvertFromString(string? text, IReaderRow row, MemberMapData memberMapData) =>
        text is null ? default(T) : number.ConvertFromString(text, row, memberMapData);

    public string? ConvertToString(object? value, IWriterRow row, MemberMapData memberMapData) => number.ConvertToString(value, row, memberMapData);
}

/*
 * Lets CsvHelper fill Fp32 members by handing a cell's text to Fp32.FromString, with null text
 * passed on as an empty string.
 */
using CorvaneCore.FixedPoint;
using CsvHelper;
using CsvHelper.Configuration;
using CsvHelper.TypeConversion;

namespace Vantor.GameData;

/// <summary>Reads the cells of fixed-point columns.</summary>
sealed class Fp32Converter : ITypeConverter
{
    public object ConvertFromString(string? text, IReaderRow row, MemberMapData memberMapData) => Fp32.FromString(text ?? "");

    public string? ConvertToString(object? value, IWriterRow row, MemberMapData memberMapData) => (string?)value;
}

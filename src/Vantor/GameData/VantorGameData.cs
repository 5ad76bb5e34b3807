using System.Globalization;
using CorvaneCore.FixedPoint;
using CsvHelper;
using CsvHelper.Configuration;

namespace Vantor.GameData;

/// <summary>Reads the designers' tables, "GameData/sheet - tab.csv", into records whose constructor parameters are the columns.</summary>
public static class VantorGameData
{
    /// <summary>For sheets that leave out the optional columns they have no use for.</summary>
    public static CsvConfiguration WithOptionalColumns => new(CultureInfo.InvariantCulture) { HeaderValidated = null, MissingFieldFound = null };

    public static T[] GetRecordsAsArray<T>(string filename) => Read<T>(filename, null);

    /// <summary>Keeps the order of the file. Two rows with one key fail the load.</summary>
    public static Dictionary<TKey, TType> GetRecordsAsDictionary<TKey, TType>(
        string filename, Func<TType, TKey> keyMapper, CsvConfiguration? csvConfig = null) where TKey : notnull =>
        Read<TType>(filename, csvConfig).ToDictionary(keyMapper);

    /// <summary>Hands over the rows one by one.</summary>
    public static void GetRecordsCustom<T>(string filename, Action<T> recordHandler, CsvConfiguration? csvConfig = null)
    {
        foreach (T record in Read<T>(filename, csvConfig))
            recordHandler(record);
    }

    /// <summary>The rows of a table, read when they are first asked for.</summary>
    public static Cached<T[]> Table<T>(string filename) => new(() => GetRecordsAsArray<T>(filename));

    static T[] Read<T>(string filename, CsvConfiguration? config) => Game.Current.Assets.Parse($"GameData/{filename}.csv", sheet =>
    {
        using var csv = new CsvReader(new StringReader(sheet), config ?? new(CultureInfo.InvariantCulture));
        csv.Context.TypeConverterCache.AddConverter<Fp32>(new Fp32Converter());
        return sheet.Length > 0 ? csv.GetRecords<T>().ToArray() : throw new InvalidDataException("It is empty.");
    });
}

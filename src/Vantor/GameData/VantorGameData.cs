using System.Globalization;
using CorvaneCore.FixedPoint;
using CsvHelper;
using CsvHelper.Configuration;
using CsvHelper.TypeConversion;

namespace Vantor.GameData;

/// <summary>Reads the designers' tables, "GameData/sheet - tab.csv", into records whose constructor parameters are the columns.</summary>
public static class VantorGameData
{
    /// <summary>For sheets that leave out the columns they have no use for: their numbers are 0.</summary>
    public static CsvConfiguration WithOptionalColumns => new(CultureInfo.InvariantCulture) { HeaderValidated = null, MissingFieldFound = null };

    public static T[] GetRecordsAsArray<T>(string filename)
    {
        List<T> rows = [];
        GetRecordsCustom<T>(filename, rows.Add);
        return [.. rows];
    }

    /// <summary>Keeps the order of the file. Two rows with one key fail the load.</summary>
    public static Dictionary<TKey, TType> GetRecordsAsDictionary<TKey, TType>(
        string filename, Func<TType, TKey> keyMapper, CsvConfiguration? csvConfig = null) where TKey : notnull
    {
        Dictionary<TKey, TType> rows = [];
        GetRecordsCustom<TType>(filename, row => rows.Add(keyMapper(row), row), csvConfig);
        return rows;
    }

    /// <summary>Hands over each row as soon as it is read, so a sheet that breaks off has handed over those before.</summary>
    public static void GetRecordsCustom<T>(string filename, Action<T> recordHandler, CsvConfiguration? csvConfig = null) =>
        Game.Current.Assets.Parse($"GameData/{filename}.csv", sheet =>
        {
            if (sheet.Length == 0)
                throw new InvalidDataException("It is empty.");
            using var csv = new CsvReader(new StringReader(sheet), csvConfig ?? new(CultureInfo.InvariantCulture));
            csv.Context.TypeConverterCache.AddConverter<Fp32>(new Fp32Converter());
            csv.Context.TypeConverterCache.AddConverter<int>(new OptionalNumberConverter<int>(new Int32Converter()));
            csv.Context.TypeConverterCache.AddConverter<float>(new OptionalNumberConverter<float>(new SingleConverter()));
            if (csv.Configuration.MissingFieldFound is null)
            {
                csv.Read();
                csv.ReadHeader();
                List<ParameterMap> columns = csv.Context.AutoMap<T>().ParameterMaps;
                List<ParameterMap> leftOut = columns.FindAll(column => !csv.HeaderRecord!.Contains(column.Data.Parameter.Name));
                if (leftOut.Count == columns.Count)
                    throw new InvalidDataException("It has none of its columns.");
                foreach (ParameterMap column in leftOut)
                {
                    if (column.Data.Parameter.ParameterType is { IsValueType: true } type)
                        column.Default(Activator.CreateInstance(type)!);
                }
            }
            foreach (T record in csv.GetRecords<T>())
                recordHandler(record);
        });

    /// <summary>The rows of a table, read when they are first asked for.</summary>
    public static Cached<T[]> Table<T>(string filename) => new(() => GetRecordsAsArray<T>(filename));
}

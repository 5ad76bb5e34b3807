/*
 * Gathers columns through chained calls, each a heading with a function from a row's items to its
 * cell. Every kind of column ends in With, which returns the same table. Nothing is computed until
 * ToString applies the functions to the rows.
 */
using System.Globalization;

namespace Vantor.Bot.Lives;

/// <summary>A Markdown table in which each row sums up some runs or lives.</summary>
sealed class Table<T>(string rowHead, IEnumerable<(string Name, T[] Items)> rows)
{
    readonly List<(string Head, Func<T[], string> Cell)> _columns = [];

    public Table<T> Column(string head, Func<T[], double> value) => With(head, items => Rounded(value(items)));

    public Table<T> Mean(string head, Func<T, double> value) => Column(head, items => items.Average(value));

    public Table<T> Share(string head, Func<T, bool> isSo) => Mean(head + ", %", item => isSo(item) ? 100 : 0);

    /// <summary>The mean, and in brackets the range without the lowest and the highest tenth.</summary>
    public Table<T> Spread(string head, Func<T, double> value) => With(head, items =>
    {
        double[] sorted = [.. items.Select(value).Order()];
        // Of 25 values this is 2, so the range runs from the third lowest to the third highest;
        // below ten values it is 0 and nothing is cut off.
        int tenth = sorted.Length / 10;
        return Rounded(sorted.Average()) + (sorted[0] == sorted[^1] ? "" : $" ({Rounded(sorted[tenth])}-{Rounded(sorted[^(tenth + 1)])})");
    });

    /// <summary>
    /// Rows without items are left out, since averages and ranges over nothing would throw.
    /// </summary>
    public override string ToString() => string.Join('\n',
    [
        Line(rowHead, _columns.Select(column => column.Head)),
        string.Concat(Enumerable.Repeat("|---", _columns.Count + 1)) + "|",
        .. rows.Where(row => row.Items.Length > 0).Select(row => Line(row.Name, _columns.Select(column => column.Cell(row.Items)))),
    ]);

    static string Line(string first, IEnumerable<string> others) => $"| {first} | {string.Join(" | ", others)} |";

    /// <summary>
    /// So 3.14 becomes 3.1, and 12.6 becomes 13.
    /// </summary>
    static string Rounded(double value) => value.ToString(Math.Abs(value) < 10 ? "0.#" : "0", CultureInfo.InvariantCulture);

    Table<T> With(string head, Func<T[], string> cell)
    {
        _columns.Add((head, cell));
        return this;
    }
}

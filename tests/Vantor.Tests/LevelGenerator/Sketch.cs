/*
 * Turns rows of room names into a connected graph, whose rooms tests then look up by name and fill
 * with contents.
 */
using Vantor.LevelGenerator;
using static Vantor.LevelGenerator.LevelGraphNode;
using static Vantor.LevelGenerator.LevelGraphSubNode;

namespace Vantor.Tests.LevelGenerator;

/// <summary>Small mission graphs, drawn by hand.</summary>
static class Sketch
{
    /// <summary>Each way is a row of names, as in "start a b end". Rooms are empty and on the main route.</summary>
    public static LevelGraph Graph(params string[] ways)
    {
        // A name that stands in several rows gives a single room, which is how ways branch and
        // meet.
        var rooms = ways.SelectMany(way => way.Split(' ')).Distinct().ToDictionary(name => name, name => new LevelGraphNode
        {
            Name = name,
            Type = name switch { "start" => NodeType.Start, "end" => NodeType.End, _ => NodeType.Empty },
            MainPath = true,
        });
        // The rows must mention both "start" and "end", or these lookups throw.
        var graph = new LevelGraph(rooms.Values, rooms["start"], rooms["end"]);
        // Zip pairs each name with the next one: "start a b end" gives start-a, a-b and b-end. A
        // pair that stands in two rows is passed to Connect twice.
        foreach ((string from, string to) in ways.Select(way => way.Split(' ')).SelectMany(names => names.Zip(names.Skip(1))))
            graph.Connect(rooms[from], rooms[to]);
        return graph;
    }

    /// <summary>
    /// Throws if no room, or more than one, has the name.
    /// </summary>
    public static LevelGraphNode Room(this LevelGraph graph, string name) => graph.AllNodes.Single(node => node.Name == name);

    public static LevelGraphSubNode Put(this LevelGraphNode room, SubNodeType type, SubNodeType? guarding = null)
    {
        // The count before adding serves as the number: the first content of room b is "b.0" and
        // its prize "b.0.prize".
        string name = $"{room.Name}.{room.SubNodes.Count}";
        LevelGraphSubNode? prize = guarding is { } kind ? new() { Type = kind, Name = $"{name}.prize" } : null;
        room.SubNodes.Add(new() { Type = type, Name = name, ChildNode = prize });
        return room.SubNodes[^1];
    }
}

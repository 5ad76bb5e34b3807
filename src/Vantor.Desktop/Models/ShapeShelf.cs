namespace Vantor.Desktop.Models;

/// <summary>Reads each model once. One that is missing or broken is reported once, and the game goes on without it.</summary>
sealed class ShapeShelf(Assets assets) : IDisposable
{
    readonly Dictionary<string, Shape?> _shapes = new() { [""] = null };

    public Shape? Find(string name)
    {
        if (!_shapes.TryGetValue(name, out Shape? shape))
            _shapes[name] = shape = Read($"models/{name}.glb");
        return shape;
    }

    public void Dispose()
    {
        foreach (Shape? shape in _shapes.Values)
            shape?.Dispose();
    }

    Shape? Read(string path)
    {
        try
        {
            return new(assets.Bytes(path));
        }
        catch (Exception error)
        {
            Log.Error(new BrokenContentException(path, error));
            return null;
        }
    }
}

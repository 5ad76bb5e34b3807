namespace Vantor.Desktop.Stages;

// PENDING(window): goes when the fog tells the size of its cells.
static class FogCells
{
    extension(Fog fog)
    {
        public float CellSize => fog.Area.Size.X / fog.Width;
    }
}

namespace Vantor.LevelGenerator.Layout;

/// <summary>Turns what a room holds along with the room. Sizes are those of the unturned room.</summary>
public static class GridExtensions
{
    extension(GridRotation rotation)
    {
        /// <summary>The same turn in the world.</summary>
        public Quaternion Turn => Quaternion.CreateFromAxisAngle(Vector3.UnitY, (int)rotation * MathF.PI / 2);

        /// <summary>The same in degrees about each axis.</summary>
        public Vector3 ToWorldEulerAngles() =>
            Enum.IsDefined(rotation) ? new(0, 90 * (int)rotation, 0) : throw new NotImplementedException("Grid Rotation option not implemented!!");

        public Vector2 RotatePositionInRect(Vector2 position, GridPoint size) => rotation switch
        {
            GridRotation.Clockwise90 => new(position.Y, size.X - position.X),
            GridRotation.Clockwise180 => size.ToVector() - position,
            GridRotation.Clockwise270 => new(size.Y - position.Y, position.X),
            GridRotation.None => position,
        };

        public GridPoint RotateGridTileInRect(GridPoint tile, GridPoint size) =>
            GridPoint.Containing(rotation.RotatePositionInRect(tile.Middle(), size));

        public GridPoint RotateDirection(GridPoint direction) => GridPoint.Containing(rotation.RotatePositionInRect(direction.ToVector(), default));

        public GridPoint RotateSize(GridPoint size) => rotation is GridRotation.Clockwise90 or GridRotation.Clockwise270 ? new(size.Y, size.X) : size;
    }
}

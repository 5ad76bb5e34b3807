using Vantor.GameData.Tuning;
using Vantor.Gameplay.Models;

namespace Vantor.Interface.Widgets;

/// <summary>A booth far from the world, in which a character poses live for a picture of the interface.</summary>
public sealed partial class CharacterPortraitRenderer : Component
{
    const float BoothDistance = 5000, BoothSpacing = 50;

    /// <summary>The height of the view, as a multiple of that of the character.</summary>
    const float Headroom = 1.2f;

    SceneObject? _character;

    /// <summary>What the character stands on. Unturned, it faces the camera.</summary>
    public SceneObject CharacterContainer { get; private set; } = null!;

    public static void SetLayer(SceneObject root, string layer)
    {
        root.Layer = layer;
        foreach (SceneObject child in root.Children)
            SetLayer(child, layer);
    }

    /// <summary>Shows a silent copy of a character in the picture, in place of the one before, and returns it.</summary>
    public SceneObject InitialiseWithRawImageTarget(Picture target, Template character, PortraitConfig? config = null) =>
        Pose(target, CharacterContainer.Create(character), config);

    /// <summary>The same for a bare model, by its name. Without a config it fills the picture, however large it is.</summary>
    public Model InitialiseWithRawImageTarget(Picture target, string model, PortraitConfig? config = null)
    {
        Model character = CharacterContainer.AddModel(model);
        FrameHeight(config is null ? character.Info.Height : UsualHeight);
        return Pose(target, character, config);
    }

    /// <summary>Moves the camera so that a character of this height, in metres, is seen whole.</summary>
    public void FrameHeight(float height)
    {
        float distance = height * Headroom / 2 / MathF.Tan(float.DegreesToRadians(_camera.FieldOfView) / 2);
        _camera.Object.LocalPosition = new Vector3(0, height * 0.46f, 0) - (Vector3.Normalize(_gaze) * distance);
        _camera.Object.LocalRotation = Quaternion.LookAlong(_gaze);
    }

    T Pose<T>(Picture target, T character, PortraitConfig? config) where T : SceneObject
    {
        Position = FreeBooth();
        _character?.DestroyNow();
        _character = character;
        SetLayer(character, CharacterContainer.Layer);
        character.Find<CharacterAnimationEventHandler>()?.SetAudioEvents(new());
        if (config is not null)
        {
            (character.LocalPosition, character.LocalRotation) = (config.PositionOverride, config.RotationOverride);
            character.Scale *= config.AdditionalScale;
            _light.LocalPosition = config.LightPositionOverride;
        }

        if (_camera.Picture is { } former && former != target)
            (former.Camera, former.IsActive) = (null, false);   // without its camera it would be a white square
        (target.Camera, target.IsActive, _camera.IsEnabled) = (_camera, true, true);
        return character;
    }

    /// <summary>All booths are on one layer, so each needs a place of its own.</summary>
    Vector3 FreeBooth()
    {
        var place = new Vector3(BoothDistance);
        Found<CharacterPortraitRenderer> booths = Game.World.FindAll<CharacterPortraitRenderer>(hiddenToo: true);
        while (booths.Any(other => other != this && Vector3.Distance(other.Position, place) < 1))
            place.X += BoothSpacing;
        return place;
    }
}

/*
 * Sets up a booth with a place for the character, a light and a camera, all on the photo booth
 * layer. Both templates go through Booth and differ in name and in how steeply the camera looks
 * down. The camera stays off until Pose gives it a picture.
 */
using Vantor.Interface.Kit;

namespace Vantor.Interface.Widgets;

partial class CharacterPortraitRenderer
{
    /// <summary>That of the hero, in metres.</summary>
    const float UsualHeight = 2.1f;

    public static readonly Template<CharacterPortraitRenderer> Template = Booth("Portrait booth", gaze: new(0, -0.15f, -1));

    /// <summary>Looks down, as on a map.</summary>
    public static readonly Template<CharacterPortraitRenderer> QuestMapTemplate = Booth("Quest map booth", gaze: new(0, -0.6f, -1));

    Camera _camera = null!;
    SceneObject _light = null!;
    Vector3 _gaze;

    static Template<CharacterPortraitRenderer> Booth(string name, Vector3 gaze) => new(name, booth =>
    {
        booth.Object.Layer = LayerNames.PhotoBooth;
        booth.CharacterContainer = booth.Object.Child("Character");
        booth._light = booth.Object.Child("Light", at: new(1.5f, 2.5f, 2.5f));
        booth._light.Add<PointLight>(light => (light.Colour, light.HasHalo) = (Theme.Parchment, false));

        // Until it has a picture, the camera would draw into the window.
        booth._camera = booth.Object.Child("Camera").Add<Camera>(camera => (camera.FieldOfView, camera.IsEnabled) = (24, false));
        booth._camera.Layers = [LayerNames.PhotoBooth];
        booth._gaze = gaze;
        // Comes last, since it reads the camera and the gaze set above. For 2.1 metres and a field
        // of view of 24 degrees, the camera stands 2.1 * 1.2 / 2 / tan(12°), about 5.9 metres,
        // away.
        booth.FrameHeight(UsualHeight);
    });
}

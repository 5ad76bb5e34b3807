/*
 * Sets up a fixed scene around the origin: a corner of a room, figures in different states of
 * drawing, effects, and a picture within the picture. Build places the camera and then calls one
 * method for each of these groups, most of which place models through Put. The portrait has a
 * booth of its own far away, which a second camera draws into a panel on the screen. No numbers
 * are random, so the same placement comes out each time.
 */
namespace Vantor.Prototypes.Places;

/// <summary>
/// One of each thing that a window draws, made of the engine's views alone.
/// The window's tests compare it with stored pictures: whoever changes it takes those anew.
/// </summary>
static class StillLife
{
    static readonly Colour Fire = Colour.Parse("#ff7a29");

    public static void Build(Scene scene)
    {
        // Almost of length one, so the camera stands about 15 from a point 0.9 above the middle of
        // the floor and looks straight at it.
        Vector3 away = new(0.42f, 0.73f, -0.54f);
        SceneObject tripod = scene.Child("Camera", at: new Vector3(0, 0.9f, 0) + (away * 15));
        tripod.Rotation = Quaternion.LookAlong(-away);
        tripod.Add<Camera>(camera => camera.FieldOfView = 32);
        BuildRoom(scene);
        AddFigures(scene);
        AddEffects(scene);
        AddPortrait(scene);
    }

    static void BuildRoom(Scene scene)
    {
        // The floor spans -5 to 5 both ways and is laid with four tiles whose middles lie 2.5 from
        // the axes.
        scene.Add<LevelPlan>(plan => plan.Floors = [new(new(-5, -5), new(5, 5))]);
        // The same number serves as X for the floor and the northern wall and as Z for the western
        // one. The south and east stay open, since the camera looks in from there.
        foreach (float along in (float[])[-2.5f, 2.5f])
        {
            Put(scene, "crypt_floor_1", new(along, 0, 2.5f)).IsStill = true;
            Put(scene, "crypt_floor_2", new(along, 0, -2.5f)).IsStill = true;
            Put(scene, "crypt_wall_1", new(along, 0, 5), turn: 180).IsStill = true;
            Put(scene, "crypt_wall_3", new(-5, 0, along), turn: 90).IsStill = true;
        }
        Put(scene, "pillar", new(1.2f, 0, 2.6f)).IsStill = true;
        Put(scene, "brazier", new(-3.2f, 0, -1)).IsStill = true;
        // Shares X and Z with the brazier, 1.2 above its foot; move both or the flame leaves its
        // bowl.
        SceneObject fire = scene.Child("Fire", at: new(-3.2f, 1.2f, -1));
        fire.Add<PointLight>(light => (light.Colour, light.Strength, light.Range) = (Fire, 3.6f, 7.5f));
        fire.Add<ParticleView>(flame => flame.Style = ParticleStyles.Flame);
    }

    /// <summary>
    /// Each figure tries another way of drawing: chosen parts with tinted hair, a flash, half
    /// transparency, or a layer of its own. The tiger is the plain one to compare them with.
    /// </summary>
    static void AddFigures(Scene scene)
    {
        ModelView hero = Put(scene, "hero", new(0.5f, 0, -1), turn: 150);
        hero.Parts = ["Head", "Body", "Hair", "Outfit_Knight", "Weapon_Sword", "Weapon_Shield"];
        hero.TintOf["Hair"] = new(200, 88, 44);
        Put(scene, "tiger", new(-1.2f, 0, -2.4f), turn: 110);
        Put(scene, "skeleton", new(3, 0, 0.5f), turn: 220).Flash = new(255, 240, 200, 110);
        Put(scene, "ghoul", new(-3, 0, 3), turn: 140).Tint = Colour.White.WithAlpha(0.5f);
        Put(scene, "chest", new(3.6f, 0, 3.6f), turn: 180).Object.Layer = LayerNames.Outlines;
        Put(scene, "slime", new(0.3f, 0, 3.7f), turn: 150).Object.Layer = LayerNames.PlayerCharacters;
    }

    static void AddEffects(Scene scene)
    {
        SceneObject circle = scene.Child("Circle", at: new(3, 0, -2.5f));
        circle.Add<DecalView>(ring => (ring.Image, ring.Size, ring.Colour) = (DecalView.Ring, new(2.4f), new(120, 200, 255)));
        circle.Add<ParticleView>(swirl => swirl.Style = ParticleStyles.Portal);
        circle.Child("Glow", at: new(0, 1, 0)).Add<PointLight>(light => (light.Colour, light.Strength, light.Range) = (new(60, 130, 255), 2.7f, 5));
        AddBox(scene, new(-4.5f, 0.6f, -4.5f), size: new(1.2f), new(40, 200, 120));
        // No depth, so this one is a flat, see-through pane; it stands just past the floor's
        // eastern edge at 5.
        AddBox(scene, new(5.5f, 1, 0), size: new(2, 2, 0), new Colour(255, 40, 160).WithAlpha(0.6f));
        scene.Add<LineView>(line => line.Points.AddRange(new(-3, 0.1f, -4), new(0, 0.1f, -4.4f), new(2, 0.1f, -3.4f)));
    }

    /// <summary>
    /// The size goes into the object's scale, as the view itself is given only a colour.
    /// </summary>
    static void AddBox(Scene scene, Vector3 at, Vector3 size, Colour colour)
    {
        SceneObject box = scene.Child("Box", at);
        box.Scale = size;
        box.Add<BoxView>(view => view.Colour = colour);
    }

    static void AddPortrait(Scene scene)
    {
        // One number fills all three axes, which puts the booth 5000 away along each, out of the
        // main camera's sight.
        SceneObject booth = scene.Child("Booth", at: new(5000));
        booth.Layer = LayerNames.PhotoBooth;
        Put(booth, "dragon", default, turn: 210);
        // Restricted to the booth's layer, so the room can't show up in the portrait. A model
        // meant for it must be on that layer.
        Camera camera = booth.Child("Camera", at: new(0, 1, -4)).Add<Camera>(camera => camera.Layers = [LayerNames.PhotoBooth]);
        var screen = new Panel { Children = { new Picture { Camera = camera, Width = 420, Height = 420, Anchor = Anchor.BottomLeft } } };
        screen.Add<Canvas>();
        scene.Children.Add(screen);
    }

    /// <summary>
    /// Turns about the vertical, in degrees. The view is returned so that callers can go on to set
    /// tint, flash or stillness, and reach the layer through its Object.
    /// </summary>
    static ModelView Put(SceneObject parent, string model, Vector3 at, float turn = 0)
    {
        SceneObject place = parent.Child(model, at);
        place.Rotation = Quaternion.TurnByDegrees(turn);
        return place.Add<ModelView>(view => view.Model = model);
    }
}

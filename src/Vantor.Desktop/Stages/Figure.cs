using Vantor.Desktop.Graphics;
using Vantor.Desktop.Models;

namespace Vantor.Desktop.Stages;

/// <summary>A model that is drawn by itself, since it moves or stands out.</summary>
sealed class Figure(ModelView view)
{
    const string RestingClip = "Idle";
    const float GhostOpacity = 0.55f;

    /// <summary>How far, in the model's metres, a clip may reach out of the shape at rest.</summary>
    const float Swing = 1;

    static readonly Colour Usable = new(255, 214, 120), Ghostly = new(170, 225, 255);

    readonly List<Pose> _poses = [];
    Vector4[] _boneRows = [];
    Matrix4x4 _place;
    Veil _veil;
    bool _isPosed;

    public ModelView View => view;
    public Shape Shape { get; private set; } = null!;   // set by Update, like the rest
    public Bounds Bounds { get; private set; }
    public string Layer { get; private set; } = "";

    /// <summary>The stage's time when it came into sight.</summary>
    public double ShownSince { get; set; }

    public long LastFrame { get; set; } = long.MinValue;

    public bool IsGhost => Layer == LayerNames.InvisiblePlayerCharacters;

    public float Opacity => view.Tint.ToShares().W * (IsGhost ? GhostOpacity : 1) * _veil.Opacity;

    public bool IsSolid => Opacity >= 1;

    /// <summary>It has faded for somebody behind it, but is still there for the sun.</summary>
    public bool IsVeiled => _veil.Opacity < 1;

    /// <summary>Made of light: it has no shadow and no dark outline.</summary>
    public bool IsEffect => view.ShadowRadius <= 0 && Shape.IsLuminous;

    /// <summary>The colour of its shining outline, if it has one.</summary>
    public Colour? Mark => view.Outline.Alpha > 0 ? view.Outline : Layer == LayerNames.Outlines ? Usable : IsGhost ? Ghostly : null;

    public void Update(Shape shape, IReadOnlyList<Pose> poses, double now)
    {
        (Shape, Layer, _place, _isPosed) = (shape, view.Object.Layer, Shape.PlaceOf(view), false);
        Bounds = shape.Bounds.Grow(Swing).Transform(_place);
        _poses.Clear();
        for (int i = 0; i < poses.Count; i++)
            _poses.Add(poses[i]);
        if (poses.Count == 0 && shape.Skeleton.SecondsOf(RestingClip) is > 0 and float seconds)
            _poses.Add(new(RestingClip, (float)((now - ShownSince) % seconds), Share: 1, IsUpperBody: false));
    }

    public void GiveWay(Sightlines lines, float seconds) => _veil.Advance(lines.AreBlockedBy(view, Shape), seconds);

    /// <summary>Draws the parts that it shows with the shader that is in use.</summary>
    /// <inheritdoc cref="ShapePart.Draw"/>
    public void Draw(ShaderProgram shader, bool isPlain)
    {
        if (!_isPosed)
            Pose();
        shader.Set("boneRows", _boneRows);
        foreach (ShapePart part in Shape.Parts)
        {
            if (!part.IsShownBy(view))
                continue;
            shader.Set("tint", part.TintIn(view) with { W = Opacity });
            part.Draw(isPlain);
        }
    }

    void Pose()
    {
        Span<Matrix4x4> skin = stackalloc Matrix4x4[Shape.Skeleton.Count];
        Shape.Skeleton.Pose(_poses, _place, skin);
        Array.Resize(ref _boneRows, skin.Length * 3);
        for (int bone = 0; bone < skin.Length; bone++)
        {
            var rows = Matrix4x4.Transpose(skin[bone]);
            (_boneRows[bone * 3], _boneRows[(bone * 3) + 1], _boneRows[(bone * 3) + 2]) = (rows.X, rows.Y, rows.Z);
        }
        _isPosed = true;
    }
}

/*
 * Builds a shader program from two embedded resources and sends values to its uniforms. The
 * constructor puts the version and the switches before each source, while Read and Expand replace
 * include lines by the text they name. The Set overloads for plain values pass through Send, which
 * gets the uniform's place from Locate. Use has to come before Set, because OpenGL sets uniforms
 * on the program in use.
 */
using Raylib_cs;

namespace Vantor.Desktop.Graphics;

/// <summary>A pair of shaders from the folder "Shaders". Values can be set while it is in use; those that it lacks are ignored.</summary>
sealed unsafe class ShaderProgram : IDisposable
{
    const string Include = "#include ";

    readonly Dictionary<string, int> _locations = [];
    readonly Shader _shader;

    public ShaderProgram(string vertexFile, string fragmentFile, params IEnumerable<string> switches)
    {
        // GLSL wants the version before all else, so the files must not bring their own. A switch
        // "FOG" becomes the line "#define FOG" below it.
        string head = "#version 330\n" + string.Concat(switches.Select(name => $"#define {name}\n"));
        _shader = Raylib.LoadShaderFromMemory(head + Read(vertexFile), head + Read(fragmentFile));
        // Raylib falls back to its default shader when a source doesn't compile, so that id means
        // failure too.
        if (_shader.Id == 0 || _shader.Id == Rlgl.GetShaderIdDefault())
            throw new CannotPlayException($"The graphics driver refuses {vertexFile} or {fragmentFile}. Try '--quality low'.");
    }

    public void Use() => Rlgl.EnableShader(_shader.Id);

    public void Set(string name, int value) => Send(name, &value, ShaderUniformDataType.Int);

    public void Set(string name, float value) => Send(name, &value, ShaderUniformDataType.Float);

    public void Set(string name, Vector2 value) => Send(name, &value, ShaderUniformDataType.Vec2);

    public void Set(string name, Vector3 value) => Send(name, &value, ShaderUniformDataType.Vec3);

    public void Set(string name, Vector4 value) => Send(name, &value, ShaderUniformDataType.Vec4);

    /// <summary>
    /// System.Numerics keeps a translation in the last row, Raylib in the last column.
    /// </summary>
    public void Set(string name, Matrix4x4 value) => Rlgl.SetUniformMatrix(Locate(name), Matrix4x4.Transpose(value));

    public void Set(string name, ReadOnlySpan<Vector4> values)
    {
        fixed (Vector4* first = values)
            Send(name, first, ShaderUniformDataType.Vec4, values.Length);
    }

    /// <summary>Slot 0 is left to Raylib's own drawing.</summary>
    public void Set(string name, Texture2D texture, int slot)
    {
        // The sampler is given the slot's number, not the texture's id.
        Rlgl.ActiveTextureSlot(slot);
        Rlgl.EnableTexture(texture.Id);
        Rlgl.ActiveTextureSlot(0);
        Set(name, slot);
    }

    public void Dispose() => Raylib.UnloadShader(_shader);

    static string Read(string file)
    {
        using var reader = new StreamReader(typeof(ShaderProgram).Assembly.GetManifestResourceStream(file) ?? throw new FileNotFoundException(file));
        return string.Join('\n', reader.ReadToEnd().Split('\n').Select(Expand));
    }

    /// <summary>
    /// Included text goes through Read as well, so includes can be nested. The directive must start
    /// in the line's first column.
    /// </summary>
    static string Expand(string line) => line.StartsWith(Include, StringComparison.Ordinal) ? Read(line[Include.Length..].Trim()) : line;

    void Send(string name, void* value, ShaderUniformDataType type, int count = 1) => Rlgl.SetUniform(Locate(name), value, (int)type, count);

    int Locate(string name)
    {
        // A missing name gives -1, which is remembered like any other place and which OpenGL
        // ignores.
        if (!_locations.TryGetValue(name, out int location))
            _locations[name] = location = Raylib.GetShaderLocation(_shader, name);
        return location;
    }
}

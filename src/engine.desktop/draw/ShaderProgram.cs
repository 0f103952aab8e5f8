/*
 * Compiles and links a vertex and a fragment shader, then asks the linked program which uniforms a
 * material may set and what defaults the source gives them. Use makes the program current and
 * sends each of those uniforms, from the material or else from its default. SetView writes to
 * whichever program is current, so Use must come before it.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>A compiled shader and the values that a material can give it.</summary>
sealed class ShaderProgram
{
    /// <summary>
    /// Default is read back from the linked program, so an initialiser in the shader source is the
    /// only place where a default is written. A float fills X alone; a sampler has zeros, which are
    /// not used.
    /// </summary>
    sealed record Uniform(string Name, int Location, UniformType Type, Vector4 Default);

    readonly GL gl;
    readonly uint id;
    /// <summary>
    /// GL gives -1 for a uniform that the shader lacks or doesn't use.
    /// </summary>
    readonly int view, mapping;
    readonly List<Uniform> uniforms = [];

    /// <param name="isOfMaterial">Which uniforms a material sets; the renderer sets the others.</param>
    public ShaderProgram(GL gl, string vertex, string fragment, Predicate<string> isOfMaterial)
    {
        this.gl = gl;
        id = gl.CreateProgram();
        var parts = new[] { Compile(ShaderType.VertexShader, vertex), Compile(ShaderType.FragmentShader, fragment) };
        foreach (var part in parts)
            gl.AttachShader(id, part);
        gl.LinkProgram(id);
        if (gl.GetProgram(id, ProgramPropertyARB.LinkStatus) == 0)
            throw new StartFailure($"The graphics driver refuses a shader: {gl.GetProgramInfoLog(id)}");
        // GL only marks an attached shader for deletion, so the program keeps working.
        foreach (var part in parts)
            gl.DeleteShader(part);
        view = gl.GetUniformLocation(id, "view");
        mapping = gl.GetUniformLocation(id, "mapping");
        ReadUniforms(isOfMaterial);
    }

    public int LocationOf(string uniform) => gl.GetUniformLocation(id, uniform);

    /// <summary>Makes this the current shader and sets the material's values.</summary>
    public void Use(Material material, TextureStore textures)
    {
        gl.UseProgram(id);
        // Tiling goes to x and y, the offset to z and w; without a material, (1, 1, 0, 0) leaves
        // coordinates unscaled and unmoved.
        if (mapping >= 0)
            gl.Uniform4(
                mapping, material == null ? new Vector4(1, 1, 0, 0) : new Vector4(material.Tiling, material.Offset.X, material.Offset.Y));
        var unit = 0;
        foreach (var uniform in uniforms)
        {
            switch (uniform.Type)
            {
                case UniformType.Float:
                    gl.Uniform1(uniform.Location,
                        material != null && material.Numbers.TryGetValue(uniform.Name, out var number) ? number : uniform.Default.X);
                    break;
                case UniformType.FloatVec4:
                    gl.Uniform4(uniform.Location,
                        material != null && material.Colors.TryGetValue(uniform.Name, out var color) ? color : uniform.Default);
                    break;
                case UniformType.Sampler2D:
                    // Counting starts at unit 1, so two samplers get 1 and 2. Unit 0 stays free
                    // for a sampler that isn't in the list, since samplers start at 0.
                    gl.Uniform1(uniform.Location, ++unit);
                    textures.Bind(material?.Textures.GetValueOrDefault(uniform.Name), unit);
                    break;
            }
        }
    }

    public unsafe void SetView(in Matrix4x4 matrix)
    {
        // Not transposed: Matrix4x4 stores rows for row vectors, and GL reads them as columns,
        // which suits view * position in the shader.
        fixed (Matrix4x4* m = &matrix)
            gl.UniformMatrix4(view, 1, false, (float*)m);
    }

    void ReadUniforms(Predicate<string> isOfMaterial)
    {
        Span<float> defaultValue = stackalloc float[4];
        for (var i = 0u; i < gl.GetProgram(id, ProgramPropertyARB.ActiveUniforms); i++)
        {
            var name = gl.GetActiveUniform(id, i, out _, out var type);
            if (!isOfMaterial(name))
                continue;
            var location = gl.GetUniformLocation(id, name);
            // GetUniform writes only as many floats as the type has, so a float after a vec4 would
            // otherwise keep the old y, z and w.
            defaultValue.Clear();
            if (type != UniformType.Sampler2D)
                gl.GetUniform(id, location, defaultValue);
            uniforms.Add(new Uniform(name, location, type, new Vector4(defaultValue)));
        }
    }

    uint Compile(ShaderType type, string source)
    {
        var part = gl.CreateShader(type);
        gl.ShaderSource(part, source);
        gl.CompileShader(part);
        if (gl.GetShader(part, ShaderParameterName.CompileStatus) == 0)
            throw new StartFailure($"The graphics driver refuses a shader: {gl.GetShaderInfoLog(part)}");
        return part;
    }
}

/*
 * Builds a shader program from the variant's defines, two shared sources and the vertex and
 * fragment files named after the solid's kind. The constructor looks up the uniform locations
 * once. Use then activates the program and sets the values anew for each draw, since solids and
 * stages share it.
 */
using System.Numerics;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>What a solid's shader is compiled with; each is a #define of its name in capitals.</summary>
[Flags]
enum Variant { Plain = 0, Skinned = 1, Shadowed = 2, Textured = 4, Outline = 8, Depth = 16 }

/// <summary>One variant of the shader for one kind of solid. A material sets the uniforms that begin with an underscore.</summary>
sealed class SolidShader
{
    readonly GL gl;
    readonly ShaderProgram program;
    readonly int eye, lens, world, shadowView, shadowTexel, pixels, toLight, light, ambient, time, tint, vectors, shadowMap, margin;

    public SolidShader(GL gl, SolidKind kind, Variant variant)
    {
        this.gl = gl;
        // Plain is 0 and so drops out: Skinned | Depth, which is 17, yields the lines SKINNED and
        // DEPTH.
        var flags = Enum.GetValues<Variant>().Where(flag => (variant & flag) != 0);
        var defines = flags.Select(flag => $"#define {flag.ToString().ToUpperInvariant()}\n");
        // GLSL demands the version first, and the defines must precede the sources that test them.
        var head = ShaderFiles.Version + string.Concat(defines) + ShaderFiles.Read("stage.glsl") + ShaderFiles.Read("grade.glsl");
        var name = kind.ToString().ToLowerInvariant();
        var vertex = ShaderFiles.Read(name + ".vert");
        var fragment = ShaderFiles.Read(name + ".frag");
        program = new ShaderProgram(gl, head + vertex, head + fragment, uniform => uniform[0] == '_');
        // Each field carries the name of its uniform, so renaming one means renaming it in the
        // shaders too.
        eye = program.LocationOf(nameof(eye));
        lens = program.LocationOf(nameof(lens));
        world = program.LocationOf(nameof(world));
        shadowView = program.LocationOf(nameof(shadowView));
        shadowTexel = program.LocationOf(nameof(shadowTexel));
        pixels = program.LocationOf(nameof(pixels));
        toLight = program.LocationOf(nameof(toLight));
        light = program.LocationOf(nameof(light));
        ambient = program.LocationOf(nameof(ambient));
        time = program.LocationOf(nameof(time));
        tint = program.LocationOf(nameof(tint));
        vectors = program.LocationOf(nameof(vectors));
        shadowMap = program.LocationOf(nameof(shadowMap));
        margin = program.LocationOf(nameof(margin));
    }

    /// <summary>Activates the program and sets the uniforms of the stage and the solid.</summary>
    public unsafe void Use(DrawList list, in Stage stage, in Solid solid, TextureStore textures)
    {
        // Uniform calls act on the active program, so this comes first.
        program.Use(solid.Material, textures);
        Set(eye, stage.Eye);
        Set(lens, stage.Lens);
        Set(world, solid.World);
        Set(shadowView, stage.ShadowView);
        // The width of one shadow texel: a ShadowWidth of 4 gives 4 / 1024, about 0.0039.
        gl.Uniform1(shadowTexel, stage.ShadowWidth / ShadowMap.Size);
        gl.Uniform1(shadowMap, ShadowMap.Unit);
        gl.Uniform2(pixels, stage.Pixels);
        gl.Uniform3(toLight, stage.ToLight);
        gl.Uniform4(light, stage.Light);
        gl.Uniform1(time, stage.Time);
        gl.Uniform1(margin, RenderQuality.HasSmoothOutlines ? EdgeSmoother.Margin : 0);
        gl.Uniform4(tint, solid.Color);
        var bands = stackalloc Vector4[] { stage.Ground, stage.Equator, stage.Sky };
        gl.Uniform4(ambient, 3, (float*)bands);
        // Only a skinned solid has vectors to pin; the pin lasts for the call, in which OpenGL
        // copies them.
        if (solid.VectorCount > 0)
            fixed (Vector4* first = &list.Vectors[solid.FirstVector])
                gl.Uniform4(vectors, (uint)solid.VectorCount, (float*)first);
    }

    /// <summary>
    /// Not transposed: OpenGL reads the rows of Matrix4x4 as columns, which suits shaders that
    /// multiply matrix by vector. The parameter is a copy on the stack and needs no pinning.
    /// </summary>
    unsafe void Set(int location, Matrix4x4 matrix) => gl.UniformMatrix4(location, 1, false, (float*)&matrix);
}

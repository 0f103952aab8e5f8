namespace Engine.Desktop;

/// <summary>
/// The fragment shaders by the name that a material gives. Each fills <c>color</c>, premultiplied; the values of a
/// material are uniforms of the same name, and one that it leaves out has the value written here.
/// </summary>
static class Shaders
{
    public const string Vertex = """
        #version 330 core
        layout(location = 0) in vec3 position;
        layout(location = 1) in vec2 place;
        layout(location = 2) in vec4 light;
        uniform mat4 view;
        out vec2 uv;
        out vec4 tint;
        void main() {
            uv = place;
            tint = light;
            gl_Position = view * vec4(position, 1);
        }
        """;

    public const string Head = """
        #version 330 core
        in vec2 uv;
        in vec4 tint;
        out vec4 color;
        uniform sampler2D picture;

        """;

    /// <summary>The shader for the shape of a mask; not for materials.</summary>
    public const string Mask = "mask";

    public static bool IsOfMaterial(string uniform) => uniform is not ("view" or "picture" or "mapping");

    public static readonly Dictionary<string, string> Fragments = new()
    {
        ["sprite"] = "void main() { color = texture(picture, uv) * tint; }",

        [Mask] = "void main() { if (texture(picture, uv).a * tint.a < 0.5) discard; color = vec4(0); }",

        ["grey"] = """
            uniform float amount = 1;
            void main() {
                vec4 c = texture(picture, uv) * tint;
                color = vec4(mix(c.rgb, vec3(dot(c.rgb, vec3(0.299, 0.587, 0.114))), amount), c.a);
            }
            """,

        // Blends towards one colour, keeping the alpha.
        ["flash"] = """
            uniform float amount = 1;
            uniform vec4 light = vec4(1);
            void main() {
                vec4 c = texture(picture, uv) * tint;
                color = vec4(mix(c.rgb, light.rgb * c.a, amount), c.a);
            }
            """,

        // Painted backdrops in the world, on a RawImage: a texture that repeats, moves with the material's offset, and is graded.
        ["scenery"] = ShaderFiles.Read("grade.glsl") + ShaderFiles.Read("scenery.frag"),

        // Moves the picture inside its frame, by fractions of the texture; for textures that repeat.
        ["scroll"] = """
            uniform float x = 0;
            uniform float y = 0;
            void main() { color = texture(picture, uv + vec2(x, y)) * tint; }
            """,
    };
}

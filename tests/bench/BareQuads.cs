/*
 * Copies the vertices of a finished draw list into a static buffer once, and notes a texture and a
 * range for each of its quad commands. Draw then replays these calls and changes nothing but the
 * texture between them. The list's commands of other kinds are left out. Dispose deletes the
 * buffers, the vertex array and the program, so Draw must not be called after it.
 */
using System.Numerics;
using Engine.Desktop;
using Silk.NET.OpenGL;

namespace Bench;

/// <summary>The quads of a picture, sent once and drawn with as little as GL asks for: the yardstick of a frame.</summary>
sealed unsafe class BareQuads : IDisposable
{
    readonly GL gl;
    readonly TextureStore textures;
    readonly uint program, corners, vertices, indices;
    /// <summary>
    /// First and Count are in vertices, four to a quad, as in the commands of the list.
    /// </summary>
    readonly List<(uint Texture, int First, int Count)> calls = [];

    public BareQuads(GL gl, DrawList list)
    {
        this.gl = gl;
        program = gl.CreateProgram();
        Attach(ShaderType.VertexShader, Shaders.Vertex);
        Attach(ShaderType.FragmentShader, Shaders.Head + Shaders.Fragments["sprite"]);
        gl.LinkProgram(program);

        corners = gl.GenVertexArray();
        gl.BindVertexArray(corners);
        vertices = gl.GenBuffer();
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, vertices);
        gl.BufferData<Vertex>(BufferTargetARB.ArrayBuffer, list.Vertices.AsSpan(0, list.VertexCount), BufferUsageARB.StaticDraw);
        // A vertex takes 24 bytes: three floats at 0, two floats at 12, and four bytes at 20,
        // which GL scales from 0..255 to 0..1.
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, 24, (void*)0);
        gl.VertexAttribPointer(1, 2, VertexAttribPointerType.Float, false, 24, (void*)12);
        gl.VertexAttribPointer(2, 4, VertexAttribPointerType.UnsignedByte, true, 24, (void*)20);
        for (var i = 0u; i < 3; i++)
            gl.EnableVertexAttribArray(i);
        indices = gl.GenBuffer();
        // The vertex array remembers this binding, so it must be bound already; Draw then gets the
        // indices by binding the array alone.
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, indices);
        int[] twoTriangles = [0, 1, 2, 2, 3, 0];
        // Quad 0 gives the indices 0, 1, 2, 2, 3, 0, and quad 1 gives 4, 5, 6, 6, 7, 4.
        int[] order = [.. Enumerable.Range(0, list.VertexCount / 4).SelectMany(_ => twoTriangles, (quad, corner) => quad * 4 + corner)];
        gl.BufferData<int>(BufferTargetARB.ElementArrayBuffer, order, BufferUsageARB.StaticDraw);

        textures = new TextureStore(gl);
        // Stands in where a command has no texture, so that the one shader serves all calls.
        var white = new Engine.Texture(1, 1, [255, 255, 255, 255]);
        foreach (var command in list.Commands.Where(c => c.Kind == DrawKind.Quads))
        {
            calls.Add((textures.Find(command.Texture ?? white), command.First, command.Count));
            // One view serves the whole picture: that of the last quad command.
            View = command.View;
        }
    }

    public int Calls => calls.Count;

    Matrix4x4 View { get; set; }

    public void Draw()
    {
        gl.BindVertexArray(corners);
        gl.UseProgram(program);
        // A property has no address, so the matrix is copied into a local for the pointer.
        var view = View;
        gl.UniformMatrix4(gl.GetUniformLocation(program, "view"), 1, false, (float*)&view);
        gl.ActiveTexture(TextureUnit.Texture0);
        gl.Viewport(0, 0, (uint)Screen.Width, (uint)Screen.Height);
        gl.Enable(EnableCap.Blend);
        // Expects colours that are already multiplied by their alpha.
        gl.BlendFunc(BlendingFactor.One, BlendingFactor.OneMinusSrcAlpha);
        gl.Clear(ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit);
        foreach (var (texture, first, count) in calls)
        {
            gl.BindTexture(TextureTarget.Texture2D, texture);
            // Turns vertices into indices, six for each four, and the start into bytes, four per
            // index. First 8 and Count 12 mean three quads from the third on: 18 indices from byte
            // 48.
            gl.DrawElements(PrimitiveType.Triangles, (uint)(count / 4 * 6), DrawElementsType.UnsignedInt, (void*)(first / 4 * 6 * 4));
        }
    }

    public void Dispose()
    {
        gl.DeleteBuffer(vertices);
        gl.DeleteBuffer(indices);
        gl.DeleteVertexArray(corners);
        gl.DeleteProgram(program);
    }

    void Attach(ShaderType type, string source)
    {
        var part = gl.CreateShader(type);
        gl.ShaderSource(part, source);
        gl.CompileShader(part);
        gl.AttachShader(program, part);
        // GL only marks the shader here, and frees it once it is no longer attached to a program.
        gl.DeleteShader(part);
    }
}

using System.Collections.Concurrent;
using Silk.NET.OpenGL;

namespace Engine.Desktop;

/// <summary>Uploads meshes to the graphics card, and frees them when the mesh is collected.</summary>
sealed class MeshStore(GL gl)
{
    readonly record struct Buffers(uint Array, uint Vertices, uint Indices);

    sealed class GpuMesh(MeshStore store, Buffers buffers)
    {
        public readonly MeshStore Store = store;
        public readonly Buffers Buffers = buffers;

        // Runs on the finalizer thread, where no GL call may be made.
        ~GpuMesh() => Store.freed.Enqueue(Buffers);
    }

    readonly ConcurrentQueue<Buffers> freed = new();
    readonly uint noVertices = gl.GenVertexArray();

    /// <summary>Binds a mesh. With null, the vertex shader generates the vertices itself.</summary>
    public void Bind(Mesh mesh)
    {
        if (mesh == null)
            gl.BindVertexArray(noVertices);
        else if (mesh.Native is GpuMesh uploaded && uploaded.Store == this)
            gl.BindVertexArray(uploaded.Buffers.Array);
        else
            mesh.Native = new GpuMesh(this, Upload(mesh));
    }

    public void DeleteFreed()
    {
        while (freed.TryDequeue(out var buffers))
        {
            gl.DeleteVertexArray(buffers.Array);
            gl.DeleteBuffer(buffers.Vertices);
            gl.DeleteBuffer(buffers.Indices);
        }
    }

    unsafe Buffers Upload(Mesh mesh)
    {
        const uint normal = 1, joints = 4, weights = 5;
        var buffers = new Buffers(gl.GenVertexArray(), gl.GenBuffer(), gl.GenBuffer());
        gl.BindVertexArray(buffers.Array);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, buffers.Vertices);
        gl.BufferData<MeshVertex>(BufferTargetARB.ArrayBuffer, mesh.Vertices, BufferUsageARB.StaticDraw);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, buffers.Indices);
        gl.BufferData<ushort>(BufferTargetARB.ElementArrayBuffer, mesh.Indices, BufferUsageARB.StaticDraw);
        var size = (uint)sizeof(MeshVertex);
        gl.VertexAttribPointer(0, 3, VertexAttribPointerType.Float, false, size, null);
        gl.EnableVertexAttribArray(0);
        // After the position, a vertex has five fields of four bytes each.
        for (var field = normal; field <= weights; field++)
        {
            var offset = 3 * sizeof(float) + (field - normal) * sizeof(Bytes4);
            gl.VertexAttribPointer(field, 4, VertexAttribPointerType.UnsignedByte, field != joints, size, (void*)offset);
            gl.EnableVertexAttribArray(field);
        }
        return buffers;
    }
}

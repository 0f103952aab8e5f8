using System.Numerics;

namespace Engine;

public sealed partial class FigureData
{
    /// <summary>
    /// One rigid figure of all these at rest, in their present colours and places in the world, with the first one's material.
    /// Throws <see cref="InvalidOperationException"/> when they have more vertices than 16-bit indices can address.
    /// </summary>
    public static FigureData Merge(IReadOnlyList<Figure> figures)
    {
        var vertices = new List<MeshVertex>();
        var indices = new List<ushort>();
        foreach (var figure in figures)
        {
            var mesh = figure.Data.MeshWith(figure.Palette);
            var first = vertices.Count;
            if (first + mesh.Vertices.Length > ushort.MaxValue)
                throw new InvalidOperationException("These figures have too many vertices for one mesh");
            vertices.AddRange(mesh.Vertices.Select(vertex => InWorld(vertex, figure.Object)));
            foreach (var (fine, _) in figure.Data.Sections)
                indices.AddRange(mesh.Indices.Skip(fine.First).Take(fine.Count).Select(index => (ushort)(first + index)));
        }
        var all = new IndexRange(0, indices.Count);
        var file = new MeshFile([.. vertices], [], [.. indices], [new MeshSection(all, all)]);
        var merged = new FigureData
        {
            Joints = [figures[0].Data.Joints[0]],
            Materials = [figures[0].Materials[0]],
            file = file,
            bounds = file.Bounds(),
        };
        merged.painted[""] = new Mesh(file.Vertices, file.Indices);
        return merged;
    }

    static MeshVertex InWorld(MeshVertex vertex, SceneObject owner)
    {
        var normal = new Vector3(vertex.Normal.X, vertex.Normal.Y, vertex.Normal.Z) / 255 * 2 - Vector3.One;
        var turned = Vector3.Transform(normal, owner.Rotation);
        vertex.Position = owner.ToWorld(vertex.Position);
        vertex.Normal = Bytes4.Of(new Vector4((turned + Vector3.One) / 2, vertex.Normal.W / 255f));
        vertex.Joints = default;
        return vertex;
    }
}

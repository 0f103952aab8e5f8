/*
 * Bakes several placed figures into one rigid mesh that can be drawn as a single figure. Merge
 * takes each figure's painted mesh, moves its vertices into the world and appends them with
 * shifted indices. When a figure has a base map, AtlasOf first paints a shared texture, and each
 * vertex then carries its place in it in the bytes for joint numbers. MapPoint serves both steps,
 * so patches and coordinates agree.
 */
using System.Numerics;

namespace Engine;

public sealed partial class FigureData
{
    /// <summary>
    /// One rigid figure of all these at rest, in their present colours and places in the world, with the first one's material.
    /// What their materials' maps show on them goes into one texture.
    /// Throws <see cref="InvalidOperationException"/> when they have more vertices than 16-bit indices can address.
    /// </summary>
    public static FigureData Merge(IReadOnlyList<Figure> figures)
    {
        var vertices = new List<MeshVertex>();
        var indices = new List<ushort>();
        var meshes = figures.Select(figure => figure.Data.MeshWith(figure.Palette)).ToArray();
        var atlas = figures.Any(figure => MapOf(figure) != null) ? AtlasOf(figures, meshes) : null;
        for (var i = 0; i < meshes.Length; i++)
        {
            var (figure, mesh) = (figures[i], meshes[i]);
            var first = vertices.Count;
            // Keeps the cast to ushort below from wrapping: after 65000 vertices another 535 still
            // fit, 536 do not.
            if (first + mesh.Vertices.Length > ushort.MaxValue)
                throw new InvalidOperationException("These figures have too many vertices for one mesh");
            foreach (var vertex in mesh.Vertices)
            {
                var placed = InWorld(vertex, figure.Object);
                // Takes the vertex at rest, not the placed one, because the atlas patches were
                // measured at rest too.
                if (atlas != null)
                    placed.Joints = Packed(atlas.Place(i, MapPoint(vertex, figure)));
                vertices.Add(placed);
            }
            // Indices count from the figure's own first vertex: 5 becomes 105 when 100 vertices
            // came before. The coarse level is left out.
            foreach (var (fine, _) in figure.Data.Sections)
                indices.AddRange(mesh.Indices.Skip(fine.First).Take(fine.Count).Select(index => (ushort)(first + index)));
        }
        var all = new IndexRange(0, indices.Count);
        var file = new MeshFile([.. vertices], [], [.. indices], [new MeshSection(all, all)]);
        var merged = new FigureData
        {
            Joints = [figures[0].Data.Joints[0]],
            Materials = [atlas == null ? figures[0].Materials[0] : WithAtlas(figures[0].Materials[0], atlas.Texture)],
            file = file,
            bounds = file.Bounds(),
        };
        // The vertices already have their colours and the file has no mixes, so MeshWith must find
        // a finished mesh here instead of calling Paint.
        merged.painted[""] = new Mesh(file.Vertices, file.Indices);
        return merged;
    }

    static Texture MapOf(Figure figure) => figure.Materials[0]?.Textures.GetValueOrDefault("_BaseMap");

    static MeshAtlas AtlasOf(IReadOnlyList<Figure> figures, Mesh[] meshes)
    {
        // A figure without a map gets a white pixel, since Place finds patches by figure number
        // and each figure must therefore add one.
        var plain = new Texture(1, 1, [255, 255, 255, 255]);
        var atlas = new MeshAtlas();
        for (var i = 0; i < meshes.Length; i++)
        {
            var points = Array.ConvertAll(meshes[i].Vertices, vertex => MapPoint(vertex, figures[i]));
            atlas.Add(MapOf(figures[i]) ?? plain, points.Aggregate(Vector2.Min), points.Aggregate(Vector2.Max));
        }
        atlas.Paint();
        return atlas;
    }

    /// <summary>The texture coordinate that the figure's shader casts on this vertex.</summary>
    static Vector2 MapPoint(MeshVertex vertex, Figure figure)
    {
        var (at, material) = (vertex.Position, figure.Materials[0]);
        return material == null ? Vector2.Zero
            : new Vector2(at.X, -at.Y - at.Z) * material.Tiling + new Vector2(material.Offset.X, -material.Offset.Y);
    }

    /// <summary>Two 16-bit fractions: a rigid figure has no use for joint numbers.</summary>
    static Bytes4 Packed(Vector2 fractions)
    {
        // High byte first: 0.25 becomes 16384, stored as 64 and 0.
        var (x, y) = ((ushort)MathF.Round(fractions.X * ushort.MaxValue), (ushort)MathF.Round(fractions.Y * ushort.MaxValue));
        return new Bytes4((byte)(x >> 8), (byte)x, (byte)(y >> 8), (byte)y);
    }

    static Material WithAtlas(Material material, Texture atlas)
    {
        var copy = material.Copy();
        copy.Textures["_BaseMap"] = atlas;
        copy.Numbers["_HasAtlas"] = 1;
        // MapPoint has already applied the tiling and offset to the coordinates in the atlas.
        copy.Tiling = Vector2.One;
        copy.Offset = Vector2.Zero;
        return copy;
    }

    static MeshVertex InWorld(MeshVertex vertex, SceneObject owner)
    {
        var normal = new Vector3(vertex.Normal.X, vertex.Normal.Y, vertex.Normal.Z) / 255 * 2 - Vector3.One;
        var turned = Vector3.Transform(normal, owner.Rotation);
        vertex.Position = owner.ToWorld(vertex.Position);
        vertex.Normal = Bytes4.Of(new Vector4((turned + Vector3.One) / 2, vertex.Normal.W / 255f));
        // Joint 0 is the merged figure's one joint; with an atlas, Merge overwrites these bytes.
        vertex.Joints = default;
        return vertex;
    }
}

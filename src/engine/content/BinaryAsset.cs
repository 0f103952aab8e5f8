namespace Engine;

/// <summary>The bulk of another asset: a figure's triangles, a video's pictures. The packer makes it only when somebody asks for it.</summary>
public sealed class BinaryAsset(Func<ReadOnlyMemory<byte>> load) : Asset
{
    readonly Lazy<ReadOnlyMemory<byte>> bytes = new(load);

    public ReadOnlyMemory<byte> Bytes => bytes.Value;
}

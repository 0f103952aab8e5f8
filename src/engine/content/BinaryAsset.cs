namespace Engine;

/// <summary>The bulk data of another asset, such as a figure's mesh or a video's frames. Loaded on first use.</summary>
public sealed class BinaryAsset(Func<ReadOnlyMemory<byte>> load) : Asset
{
    readonly Lazy<ReadOnlyMemory<byte>> bytes = new(load);

    public ReadOnlyMemory<byte> Bytes => bytes.Value;
}

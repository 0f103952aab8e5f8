namespace Engine;

/// <summary>A component that reads its child elements itself, instead of getting them as items of its lists.</summary>
interface IReadsContent
{
    void ReadContent(Node node, ILinks links);
}

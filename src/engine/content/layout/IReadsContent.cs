namespace Engine;

/// <summary>A component that understands the elements inside its own by itself, where others take them as items of their lists.</summary>
interface IReadsContent
{
    void ReadContent(Node node, ILinks links);
}

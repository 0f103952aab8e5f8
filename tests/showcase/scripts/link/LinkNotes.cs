using MobrixCommon.Net.Interface;

namespace Showcase;

/// <summary>The last events of both connections, in their own words.</summary>
public sealed class LinkNotes : Script
{
    const int Kept = 3;

    public Text Lines;

    readonly List<string> lines = [];

    public void Add(string name, object content)
    {
        lines.Add($"{name}   {(content as SocketDetailInfo)?.errorContent ?? content}");
        if (lines.Count > Kept)
            lines.RemoveAt(0);
        Lines.Text = string.Join('\n', lines);
    }
}

using System.Text;
using System.Xml;
using MobrixCommon.Util;

namespace Fuzz;

/// <summary>The settings that host and module leave for each other in XML files.</summary>
sealed class KeyedXmlTarget : Target
{
    const string Root = "userDefaultRoot";

    public override string Name => "keyed-xml";
    public override int Room => 128 * 1024;

    public override IReadOnlyList<byte[]> Samples { get; } =
    [
        .. new[]
        {
            $"<?xml version=\"1.0\" encoding=\"UTF-8\"?>\n<{Root}>\n"
                + $"\t<slot_last_music_open>True</slot_last_music_open>\n\t<a_x0020_b>1,2,3</a_x0020_b>\n</{Root}>",
            $"<!DOCTYPE a [<!ENTITY e \"eeeeeeee\">]><{Root}><a>&e;&#1;&amp;</a></{Root}>",
        }.Select(Encoding.UTF8.GetBytes),
    ];

    /// <summary>What was understood can be written and is understood again.</summary>
    public override void Read(byte[] input)
    {
        OrderedDictionary<string, string> values;
        try
        {
            values = KeyedXml.Read(Encoding.UTF8.GetString(input), Root);
        }
        catch (XmlException)
        {
            return;
        }
        var again = KeyedXml.Read(KeyedXml.ToText(Root, values), Root);
        if (!again.SequenceEqual(values))
            throw new InvalidDataException("settings change when they are saved");
    }
}

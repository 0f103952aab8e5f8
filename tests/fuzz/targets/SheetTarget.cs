using System.Text;
using System.Xml;
using MobrixCommon.Util;

namespace Fuzz;

/// <summary>Descriptions of sprite sheets. One that does not parse says so and leaves the last one.</summary>
sealed class SheetTarget : Target
{
    readonly PlistFileReader reader = new();

    public override string Name => "sheets";

    public override IReadOnlyList<byte[]> Samples { get; } =
    [
        """
        <?xml version="1.0" encoding="UTF-8"?>
        <!DOCTYPE plist PUBLIC "-//X//DTD PLIST 1.0//EN" "http://127.0.0.1:1/a.dtd">
        <plist version="1.0"><dict><key>frames</key><dict>
        <key>coin.png</key><dict><key>frame</key><string>{{2,4},{30,40}}</string><key>offset</key><string>{-1,2}</string>
        <key>rotated</key><true/><key>sourceSize</key><string>{32,42}</string></dict>
        </dict><key>metadata</key><dict><key>format</key><integer>2</integer><key>size</key><string>{512,256}</string></dict></dict></plist>
        """u8.ToArray(),
        """
        <!DOCTYPE a [<!ENTITY b 'cccccccc'><!ENTITY d '&b;&b;&b;&b;'>]>
        <plist><dict><key>frames</key><dict><key>&d;</key><dict/></dict></dict></plist>
        """u8.ToArray(),
    ];

    // The XML reader allocates its buffers before it reads anything.
    public override int Room => 128 * 1024;
    public override int RoomPerByte => 64;

    public override void Read(byte[] input)
    {
        try
        {
            var sheet = reader.PlistXmlParser(Encoding.UTF8.GetString(input));
            if (sheet.frames.Any(frame => frame.name == null))
                throw new InvalidDataException("a frame without a name");
        }
        catch (Exception e) when (e is XmlException or FormatException or OverflowException)
        {
            // The expected way to refuse an input.
        }
    }
}

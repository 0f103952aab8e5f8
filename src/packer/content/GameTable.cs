using System.Text;
using System.Xml;
using System.Xml.Linq;
using Engine;

namespace Packer;

/// <summary>
/// Joins the games' own entries to the table that ships with the program. A game.xml holds one <c>&lt;game&gt;</c>,
/// or several in <c>&lt;configs&gt;</c>; each is given the name of its folder.
/// </summary>
static class GameTable
{
    public const string EntryFile = "game.xml";
    const string TableFile = "GameConfig.txt";

    public static void Write(Output to, IEnumerable<Group> groups)
    {
        var games = new SortedDictionary<int, XElement>();
        foreach (var group in groups.Where(group => group.GameFile != null))
        {
            foreach (var game in Read(group.GameFile))
            {
                var line = ((IXmlLineInfo)game).LineNumber;
                if (!int.TryParse(game.Attribute("id")?.Value, out var id))
                    throw new ContentException(group.GameFile, line, "a game needs a number as its id");
                if (!games.TryAdd(id, game))
                    throw new ContentException(group.GameFile, line, $"game {id} is already in '{games[id].Attribute("folder").Value}'");
                game.SetAttributeValue("folder", group.Name);
            }
        }
        to.Write(TableFile, Encoding.UTF8.GetBytes(new XElement("configs", games.Values).ToString()));
    }

    static IEnumerable<XElement> Read(string file)
    {
        try { return XElement.Load(file, LoadOptions.SetLineInfo).DescendantsAndSelf("game"); }
        catch (XmlException e) { throw new ContentException(file, e.LineNumber, e.Message); }
    }
}

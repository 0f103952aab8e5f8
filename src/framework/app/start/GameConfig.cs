using System.Globalization;
using System.Xml.Linq;
using MobrixCommon.Util;

namespace ProjectBase.Common;

/// <summary>One game of the packaged table "GameConfig": how it is started.</summary>
public sealed class GameConfig
{
    readonly XElement game;

    GameConfig(XElement game) => this.game = game;

    /// <summary>Whether the game has a scene of its own, for which packs must be loaded.</summary>
    public bool IsAlone => bool.Parse(game.Attribute("alone_scene").Value);

    /// <summary>Whether the game is unfinished or not meant for players. The hall then shows its tile only in the test profile.</summary>
    public bool IsDraft => game.Attribute("draft")?.Value == "true";

    /// <summary>The game opens after that many matches of another game. Null for a game that is open from the start.</summary>
    public (int Game, int Matches)? OpensAfter =>
        game.Element("opens_after") is { } after ? ((int)after.Attribute("game"), (int)after.Attribute("matches")) : null;

    /// <summary>The name of the game's source folders, such as "wolf".</summary>
    public string Folder => game.Attribute("folder")?.Value;

    static IEnumerable<XElement> Games => XDocument.Parse(FileTools.GetBuiltIn("GameConfig").Text).Root.Elements("game");

    /// <summary>The ids of all games.</summary>
    public static IEnumerable<int> All => Games.Select(game => int.Parse(game.Attribute("id").Value, CultureInfo.InvariantCulture));

    /// <summary>The first game with that id, or null.</summary>
    public static GameConfig Find(int id) =>
        Games.FirstOrDefault(game => (int)game.Attribute("id") == id) is { } found ? new GameConfig(found) : null;

    public string Value(string element, string defaultValue = null) =>
        game.Element(element)?.Attribute("value").Value ?? defaultValue
            ?? throw new InvalidDataException($"GameConfig: game {game.Attribute("id").Value} has no {element}");

    public int Number(string element) => int.Parse(Value(element), CultureInfo.InvariantCulture);
}

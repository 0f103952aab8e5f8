/*
 * Tests the preferences that UserPrefs holds in memory and stores as UserPrefs.xml in a given
 * folder. A test typically loads, sets values with the last argument false so that nothing is
 * written yet, saves, and then compares the file text or loads it again. UserPrefs is static, so
 * each test begins with LoadXml on its own temporary folder to replace what an earlier test left
 * in memory.
 */
using ProjectBase.Common.Global;

namespace Framework.Tests.Data;

public sealed class UserPrefsTests : IDisposable
{
    const string Head = "<?xml version=\"1.0\" encoding=\"UTF-8\"?>\n<UserDefaultRoot>\n", End = "</UserDefaultRoot>";

    readonly TempFolder folder = new();
    string FolderPath => folder.Path + "prefs/";
    string Text => File.ReadAllText(FolderPath + "UserPrefs.xml");

    public void Dispose() => folder.Dispose();

    [Fact]
    public void KeepsKeysInOrderAndWritesWhenAsked()
    {
        UserPrefs.LoadXml(FolderPath);
        // Loading from a folder that does not exist yet creates it, along with a file that has an
        // empty root.
        Assert.Equal(Head + End, Text);
        Assert.Equal(7, UserPrefs.GetInt("a", 7));

        UserPrefs.SetInt("b", 5, false);
        UserPrefs.SetBool("a", true, false);
        UserPrefs.SetFloat("c", 0.5f, false);
        UserPrefs.SetInt("b", -5, false);
        Assert.Equal(-5, UserPrefs.GetInt("b", 0));
        // Four values have been set by now, yet the file is unchanged until SaveXml is called.
        Assert.Equal(Head + End, Text);

        UserPrefs.SaveXml(FolderPath);
        // Elements follow the order in which keys were first set. Setting b again replaces 5 with
        // -5 but leaves it in front of a.
        Assert.Equal(Head + "\t<b>-5</b>\n\t<a>True</a>\n\t<c>0.5</c>\n" + End, Text);
        UserPrefs.LoadXml(FolderPath);
        Assert.True(UserPrefs.GetBool("a", false));
        Assert.Equal(0.5f, UserPrefs.GetFloat("c", 0));
        // The stored text is True, which is no number. The default covers a missing key, not a
        // value of the wrong kind.
        Assert.Throws<FormatException>(() => UserPrefs.GetInt("a", 0));
    }

    /// <summary>
    /// These keys are not usable as XML element names as they stand, or look like an escape already
    /// (a_x0020_b). The values hold markup, bare white space and characters that XML 1.0 forbids,
    /// so both sides need escaping that can be reversed.
    /// </summary>
    [Theory]
    [InlineData("guest code", "<a href=\"x\">&amp;'")]
    [InlineData("7", " \r\n\t ")]
    [InlineData("a_x0020_b", "\0\u0001\uFFFE")]
    public void AnyKeyAndTextComesBack(string key, string value)
    {
        UserPrefs.LoadXml(FolderPath);
        UserPrefs.SetString(key, value, false);
        UserPrefs.SaveXml(FolderPath);
        UserPrefs.LoadXml(FolderPath);

        Assert.Equal(value, UserPrefs.GetString(key, null));
    }

    /// <summary>
    /// Covers a file that is cut short, one with a different root, and an empty one.
    /// </summary>
    [Theory]
    [InlineData("<UserDefaultRoot><a>1</a><b>")]
    [InlineData("<other><a>1</a></other>")]
    [InlineData("")]
    public void AnUnparsableFileIsKeptUnderAnotherName(string text)
    {
        Directory.CreateDirectory(FolderPath);
        File.WriteAllText(FolderPath + "UserPrefs.xml", text);

        UserPrefs.LoadXml(FolderPath);
        UserPrefs.SetInt("a", 2, false);
        UserPrefs.SaveXml(FolderPath);

        Assert.Equal(Head + "\t<a>2</a>\n" + End, Text);
        // The old content moves to the .broken name unchanged, so the save above cannot overwrite
        // it.
        Assert.Equal(text, File.ReadAllText(FolderPath + "UserPrefs.xml.broken"));
    }

    [Fact]
    public void ValuesStayInMemoryWhenTheFileCannotBeWritten()
    {
        // A regular file stands where the folder should be, so neither the folder nor the
        // preferences file can be created below it.
        var nowhere = folder.Write("file", "") + "/";

        UserPrefs.LoadXml(nowhere);
        UserPrefs.SetInt("a", 3, false);
        UserPrefs.SaveXml(nowhere);

        Assert.Equal(3, UserPrefs.GetInt("a", 0));
    }
}

using Engine;

namespace Packer.Tests;

public class BadInputTests : PackerTest
{
    [Theory]
    [InlineData("<Image colour='#FFF' />", "Image has nothing named 'colour' to set")]
    [InlineData("<Image sprite='plait' />", "there is no sprite 'plait'")]
    [InlineData("<CandyPanel Icon='sprite:plait' />", "there is no sprite 'plait'")]
    [InlineData("<Image class='tittle' />", "no style file has a class 'tittle'")]
    [InlineData("<Image color='$golden' />", "no palette has '$golden'")]
    [InlineData("<Object><Use template='purse' /></Object>", "there is no template 'purse'")]
    [InlineData("<Object><Use template='Bad' /></Object>", "'Bad' uses itself")]
    [InlineData("<Object name='{who}' />", "a template is named after its file")]
    [InlineData("<Object><Object name='{who}' /></Object>", "nothing says what {who} is")]
    [InlineData("<Object><Image></Object>", "")]
    [InlineData("<Object><Repeat count='3' columns='0' /></Object>", "columns=\"0\" is not a number above 0")]
    [InlineData("<pictures><Box name='a' size='100000' /></pictures>", "Unable to allocate pixels")]
    [InlineData("<clipp />", "there is no kind of asset named 'clipp'")]
    [InlineData("<pictures><Bocks name='a' /></pictures>", "there is no painter named 'Bocks'")]
    [InlineData("<pictures><Drawing name='a' copy='b' /></pictures>", "there is no picture or piece 'b' to copy")]
    [InlineData("<pictures><Piece name='b'><group copy='b' /></Piece><Drawing name='a' copy='b' /></pictures>", "'b' copies itself")]
    public void AMistakeIsNamedWithItsPlaceAndNothingIsWritten(string xml, string message)
    {
        Write("kit/Good.xml", "<Image sprite='dot' />");
        Write("candy/Bad.xml", "\n" + xml);
        var error = Assert.ThrowsAny<Exception>(() => Pack());
        Assert.StartsWith($"{Path.Combine(Folder, "content/candy/Bad.xml")}(2): ", error.Message);
        Assert.Contains(message, error.Message);
        Assert.False(Directory.Exists(Out));
    }

    [Theory]
    [InlineData("<group uses='sweets' />", "there is no group 'sweets'")]
    [InlineData("<group cofig='Candy' />", "group has nothing named 'cofig' to set")]
    public void AMistakeInAGroupIsNamedWithItsPlace(string xml, string message)
    {
        Write("candy/group.xml", xml);
        var error = Assert.Throws<ContentException>(() => Pack());
        Assert.Equal($"{Path.Combine(Folder, "content/candy/group.xml")}(1): {message}", error.Message);
    }

    [Theory]
    [InlineData("broken.png", "no png")]
    [InlineData("broken.svg", "<svg")]
    [InlineData("empty.svg", "<svg xmlns='http://www.w3.org/2000/svg' width='0' height='0'/>")]
    public void ABrokenPictureIsNamed(string name, string content)
    {
        Write("candy/art/" + name, content);
        Assert.StartsWith($"{Path.Combine(Folder, "content/candy/art", name)}(1): ", Assert.ThrowsAny<Exception>(() => Pack()).Message);
    }

    [Fact]
    public void TemplatesThatNameEachOtherInARingAreRefused()
    {
        Write("candy/A.xml", "<Panel Next='template:B' />");
        Write("candy/B.xml", "<Panel Next='template:A' />");
        Assert.Contains("candy/A, candy/B, candy/A", Assert.ThrowsAny<Exception>(() => Pack()).Message);
    }

    [Theory]
    [InlineData("half", "bytes in place of")]
    [InlineData("newer", "it has version 2, and this program reads version 1")]
    [InlineData("directory", "its directory is damaged")]
    [InlineData("page", "this is no bundle")]
    [InlineData("missing", "Could not find file")]
    public void ABundleThatIsNotWholeDoesNotOpenAndSaysWhy(string fault, string message)
    {
        Write("candy/Panel.xml", "<Object />");
        Pack();
        var path = Path.Combine(Out, "server/AssetBundles");
        var bytes = File.ReadAllBytes(path);
        switch (fault)
        {
            case "half": bytes = bytes[..(bytes.Length / 2)]; break;
            case "newer": bytes[4] = 2; break;
            case "directory": bytes[30] ^= 1; break;
            case "page": bytes = "<html>Please log in</html>"u8.ToArray(); break;
        }
        File.WriteAllBytes(path, bytes);
        if (fault == "missing")
            File.Delete(path);
        Assert.Null(Bundles.OpenFile(path));
        var line = Assert.Single(Logged);
        Assert.StartsWith($"Error: Bundle '{path}' does not open: ", line);
        Assert.Contains(message, line);
    }

    [Fact]
    public void ADamagedAssetIsFoundWhenItIsLoaded()
    {
        Write("candy/text.txt", "Hello");
        Pack();
        var path = Path.Combine(Out, "server/candy/_texts");
        var bytes = File.ReadAllBytes(path);
        bytes[bytes.AsSpan().IndexOf("Hello"u8)] = (byte)'J';
        File.WriteAllBytes(path, bytes);
        var bundle = Bundles.OpenFile(path, "_texts".Length);
        Assert.Null(bundle.Load("text"));
        Assert.Contains("'text' in it is damaged", Assert.Single(Logged));
    }
}

/*
 * Writes a list of pictures either as single files or as one sheet with a property list beside it.
 * Write chooses the way by the sheet attribute; both ways take their image bytes through the cache
 * and hand them to the write function with a name. For a sheet, sizes are first those of the
 * pictures as they lie, in pixels, and Describe converts them back to upright design pixels.
 */
using System.Text;
using System.Xml.Linq;
using Engine;
using SkiaSharp;

namespace Packer;

/// <summary>
/// Pictures as files, for code that reads them by itself: beside the list a PNG for each, or another kind with ending=".jpg".
/// A list with sheet="true" becomes one PNG with a description of where each picture lies; turned="true" lays one on its side there.
/// </summary>
sealed class PlainPictures(Action<string, byte[]> write, Cache cache)
{
    /// <summary>Sheets are drawn at twice their size, so that they stay sharp in large windows.</summary>
    const int Detail = 2;

    public void Write(Source list)
    {
        if (list.Node.Bool("sheet"))
            WriteSheet(list);
        else
            Problems.ForEach(list.Node.Children, of => WriteOne(Path.GetDirectoryName(list.Name), of));
    }

    void WriteOne(string folder, Node of)
    {
        // The ending is both part of the file name and the choice of encoding: ".jpg" gives JPEG,
        // everything else PNG.
        var ending = of.Text("ending", ".png");
        // Only the folder of the list's name is used, so the element "star" in the list
        // "icons/all" becomes star.png in icons.
        var name = Path.Combine(folder, of["name"] + ending);
        write(name, cache.Keep(cache.KeyOfPictures(of), () => HeavyWork.Do(() =>
        {
            using var bitmap = Skia.Raster(Painters.Paint(of), of.Float("detail", 1));
            return ending == ".jpg" ? Skia.Jpeg(bitmap) : Skia.Png(bitmap);
        })));
    }

    void WriteSheet(Source list)
    {
        var of = list.Node.Children;
        var pictures = of.ConvertAll(Painters.Paint);
        // Sides are swapped before arranging, so that a turned picture gets the space it fills: 40
        // by 30 design pixels become 80 by 60, then 60 by 80. Multiplying whole pixels by Detail
        // also lets Describe divide without a remainder.
        var sizes = pictures.Select(picture => Skia.PixelsOf(picture.Width, picture.Height))
            .Select((size, i) => Turned(of[i], size.Width * Detail, size.Height * Detail)).ToArray();
        var (places, pages) = Sheet.Arrange(sizes);
        // The description names a single texture, so a second page cannot be expressed. The check
        // stands before both writes, and a sheet that is too large leaves no half of the pair.
        if (pages.Count > 1)
            throw list.Error("these pictures do not fit on one sheet");
        write(list.Name + ".png", cache.Keep(cache.KeyOfPictures(of), () =>
        {
            using var page = Skia.Bitmap(pages[0].Width, pages[0].Height);
            using var canvas = new SKCanvas(page);
            canvas.Clear(SKColors.Transparent);
            var drawn = Problems.Collect([.. Enumerable.Range(0, of.Count)], i => cache.Png(of[i], pictures[i], Detail));
            // Pictures meet their places by position here, so the drawn list must keep the order
            // of the indices.
            foreach (var (i, png) in drawn.Index())
            {
                using var upright = Skia.Decode(png);
                // An upright picture leaves this null, which using accepts, and Lay then gets the
                // upright bitmap.
                using var lying = of[i].Bool("turned") ? Skia.Turn(upright) : null;
                Sheet.Lay(canvas, lying ?? upright, places[i]);
            }
            return Skia.Png(page);
        }));
        write(list.Name + ".plist", Describe(Path.GetFileName(list.Name), of, sizes, places, pages[0]));
    }

    static SKSizeI Turned(Node of, int width, int height) => of.Bool("turned") ? new(height, width) : new(width, height);

    /// <summary>Describes the sheet. Sizes are those of the upright pictures, in design pixels.</summary>
    static byte[] Describe(string name, List<Node> of, SKSizeI[] sizes, Sheet.Place[] places, SKSizeI page)
    {
        var frames = new XElement("dict");
        for (var i = 0; i < of.Count; i++)
        {
            // Turning a second time undoes the first: 60 by 80 pixels are halved to 30 by 40 and
            // swapped to 40 by 30.
            var size = Turned(of[i], sizes[i].Width / Detail, sizes[i].Height / Detail);
            // Doubled braces are literal ones, so a frame reads {{2,2},{40,30}}. Sheet's places
            // are even numbers, hence halving them is exact.
            frames.Add(new XElement("key", of[i]["name"] + ".png"), Dict(
                ("frame", Text($"{{{{{places[i].X / Detail},{places[i].Y / Detail}}},{{{size.Width},{size.Height}}}}}")),
                ("offset", Text("{0,0}")),
                ("rotated", new XElement(of[i].Bool("turned") ? "true" : "false")),
                ("sourceColorRect", Text($"{{{{0,0}},{{{size.Width},{size.Height}}}}}")),
                ("sourceSize", Text($"{{{size.Width},{size.Height}}}"))));
        }
        var metadata = Dict(
            ("format", new XElement("integer", 2)),
            ("realTextureFileName", Text(name + ".png")),
            ("size", Text($"{{{page.Width / Detail},{page.Height / Detail}}}")),
            ("textureFileName", Text(name + ".png")));
        var plist = new XElement("plist", new XAttribute("version", "1.0"), Dict(("frames", frames), ("metadata", metadata)));
        // The XML declaration is written by hand because the text of an XElement does not include
        // one.
        return Encoding.UTF8.GetBytes($"<?xml version=\"1.0\" encoding=\"UTF-8\"?>\n{plist}\n");

        static XElement Text(string text) => new("string", text);
        // A property list's dict has no pairs, only a flat run in which each key is directly
        // followed by its value, so the order matters.
        static XElement Dict(params (string Key, XElement Value)[] entries) =>
            new("dict", entries.SelectMany(e => new[] { new XElement("key", e.Key), e.Value }));
    }
}

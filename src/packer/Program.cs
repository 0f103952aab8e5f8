using Engine;
using Packer;

// packer draw FILE OUT [SCALE]: every picture of a list as a PNG of its own.
if (args is ["draw", var list, var folder, ..])
{
    Directory.CreateDirectory(folder);
    try
    {
        foreach (var of in NodeXml.Read(list).Children)
        {
            using var bitmap = Skia.Raster(Painters.Paint(of), args.Length > 3 ? float.Parse(args[3]) : 1);
            using var file = File.Create(Path.Combine(folder, of.Text("name", of.Name) + ".png"));
            bitmap.Encode(file, SkiaSharp.SKEncodedImageFormat.Png, 100);
        }
        return 0;
    }
    catch (ContentException e)
    {
        Console.Error.WriteLine(e.Message);
        return 1;
    }
}
Console.Error.WriteLine("packer draw FILE OUT [SCALE]");
return 1;

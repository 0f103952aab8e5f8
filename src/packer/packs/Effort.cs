using Engine;

namespace Packer;

/// <summary>A rough guess of the milliseconds that a source takes with an empty cache, to order the work and to show progress.</summary>
static class Effort
{
    const int Small = 2, SoundEffect = 40, Music = 1500, Figure = 700, SecondOfVideo = 1200;
    const int Picture = 15, ElementOfPicture = 2, PixelsPerMillisecond = 1500;

    public static long Of(Source source) => source.Kind switch
    {
        "atlas" => source.Node.Children.Sum(OfPicture),
        "sound" => source.Node["tempo"] != null && source.Node.Bool("loop") ? Music : SoundEffect,
        "figure" => Figure,
        "video" => (long)(source.Node.Float("length") * SecondOfVideo),
        _ => Small,
    };

    static long OfPicture(Node picture)
    {
        var pixels = (picture["size"] != null ? picture.Floats("size") : picture.Floats("view")) switch
        {
            [var side] => side * side,
            [.., var width, var height] => width * height,
            _ => 0,
        };
        return Picture + ElementOfPicture * CountBelow(picture) + (long)(pixels / PixelsPerMillisecond);
    }

    static long CountBelow(Node node) => node.Children.Count + node.Children.Sum(CountBelow);
}

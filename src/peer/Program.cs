using System.Globalization;
using Framework;
using Peer;
using Servers;

// peer FROM TO GAME [FILE...]: the server of one game, for the hall at the other end of the pipe.
// peer FROM TO --computer FILE TYPE USER: a computer player, for the server at the other end of the pipe.
Log.ToConsole();
var line = new PeerLine(LinePipe.Join(args[0], args[1]));
line.ReportFaults();
if (args[2] == ProcessSeat.Option)
    ProcessSeat.Play(line, args[3], args[4], Number(args[5]));
else
    Serving.Run(line, Number(args[2]), args[3..]);

static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);

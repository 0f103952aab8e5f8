using System.Globalization;
using System.Reflection;
using Peer;
using Servers;

// peer GAME FROM TO [FILE...]: the server of one game, for the hall at the other end of the line.
// It tells its port, or that the game has no server of its own, and ends with the visit or with the hall.
var game = int.Parse(args[0], CultureInfo.InvariantCulture);
Log.ToConsole();
var house = new PipeHouse(args[1], args[2]);
Log.Written += (text, _, kind) =>
{
    if (kind is LogKind.Error or LogKind.Exception)
        house.Say("fault", text);
};
if (FindServer() is not { } type)
{
    house.Say("port", "0");
    return;
}
var service = (GameService)Activator.CreateInstance(type, house);
var host = new TcpHost(service);
var port = host.Address.Port;
house.Say("port", port.ToString(CultureInfo.InvariantCulture));
foreach (var (name, texts) in house.Orders)
{
    if (name == "end")
        break;
    Log.Guard(() =>
    {
        switch (name)
        {
            case "next": service.Next(texts[0]); break;
            case "cut": host.Dispose(); break;
            case "mend": host = new TcpHost(service, port); break;
        }
    });
}
host.Finish();
service.End();

Type FindServer() =>
    OwnAssemblies.Files.Concat(args[3..]).SelectMany(file => Assembly.LoadFrom(file).GetTypes()).FirstOrDefault(type => type.GetCustomAttribute<ServesAttribute>()?.Game == game);

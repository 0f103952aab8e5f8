/*
 * Checks the platform layer in both directions and its conversions to numbers. Outgoing calls go
 * to a `Host` that records them and gives prepared answers; incoming messages go through
 * `PlatformAPI.Receive` to a script in the scene. Screen and device state is static, and the
 * network and battery test puts the old values back at its end.
 */
using MobrixBase.Platform;

namespace Framework.Tests.Data;

public class PlatformTests
{
    [Fact]
    public void CallsReachTheHostWithItsNamesAndArguments()
    {
        using var host = new Host { Answers = { ["GetMacAddress"] = "", ["GetPrivacyState"] = "2" } };
        PlatformAPI.OpenWebView("http://pay/", "Shop", true, "");
        PlatformAPI.OpenWebView("http://pay/", "Shop", false, "&x");
        PlatformAPI.Vibrate(5000000000);
        PlatformAPI.SetupBilling("order", "gold_1");
        // The last argument of `OpenWebView` is appended to the title, and the flag travels as 1
        // or 0. The vibration time is larger than an int can hold.
        Assert.Equal(["OpenWebView(http://pay/, Shop, 1)", "OpenWebView(http://pay/, Shop&x, 0)",
            "Vibrate(5000000000)", "SetupBilling(order, gold_1)"], host.Told);
        // An empty MAC address becomes the text "null", whereas a question without an answer gives
        // a real null.
        Assert.Equal(("null", 2, null), (PlatformAPI.GetMacAddress(), PlatformAPI.GetPrivacyState(1), PlatformAPI.GetCountryName()));
    }

    sealed class Listener : Script
    {
        public readonly List<string> Heard = [];
        /// <summary>
        /// The method is found by the name passed to `SetCallBack`, so renaming it here means
        /// changing those strings too.
        /// </summary>
        public void CallBackMobrixMessage(string text) => Heard.Add(text);
    }

    [Fact]
    public void HostMessagesGoToTheLastRegisteredObject()
    {
        using var host = new Host();
        using var log = new LogLines();
        var entry = new SceneObject("Entry").Add<Listener>();
        var shop = new SceneObject("Shop").Add<Listener>();
        PlatformAPI.SetCallBack("Entry", "CallBackMobrixMessage");
        PlatformAPI.Receive("orientation|0|1");
        PlatformAPI.SetCallBack("Shop", "CallBackMobrixMessage");
        PlatformAPI.Receive("webclose|0|codapayClose");
        // With the last registered object gone, the message is dropped and does not fall back to
        // "Entry". The log names the part before the first bar and leaves out the rest, so
        // "secret" does not appear.
        shop.Object.DestroyNow();
        PlatformAPI.Receive("purchase|0|secret");

        Assert.Equal(["orientation|0|1"], entry.Heard);
        Assert.Equal(["webclose|0|codapayClose"], shop.Heard);
        Assert.Equal(["No receiver for the host's message 'purchase'"], log.Lines);
        // Removes the object so that a later search for "Entry" does not find it.
        entry.Object.DestroyNow();
    }

    [Fact]
    public void TheScreenTurnsOnlyWhenToldSo()
    {
        Screen.SetSize(1280, 720);
        // The order matters, as an empty text keeps the current orientation: it follows "1" here
        // and so must still give 1.
        foreach (var (orientation, portrait) in new[] { ("2", 0), ("1", 1), ("", 1), ("1", 1), ("0", 0) })
        {
            PlatformAPI.SetScreenOrientation(orientation);
            Assert.Equal(portrait, PlatformAPI.GetScreenOrientation());
        }
    }

    [Fact]
    public void NetworkAndBatteryAsNumbers()
    {
        var (network, battery) = (Device.Network, Device.Battery);
        foreach (var (reach, name, id) in new[] { (Reach.None, "NONE", 0), (Reach.Carrier, "GPRS", 1), (Reach.Local, "WIFI", 2) })
        {
            Device.Network = reach;
            Assert.Equal((name, id), (PlatformAPI.GetNetStatusName(), PlatformAPI.GetNetStatusID()));
        }
        // The percentage is cut off, not rounded, and does not fall below 1: 0.015 is 1.5 percent
        // and gives 1, as does the unknown level -1.
        foreach (var (level, percent) in new[] { (-1f, 1), (0.015f, 1), (0.5f, 50), (1, 100) })
        {
            Device.Battery = level;
            Assert.Equal(percent, PlatformAPI.GetBatteryLevel());
        }
        Device.Network = network;
        Device.Battery = battery;
    }

    /// <summary>
    /// The first three parts count as hundreds, tens and ones: 8.1.0 is 8 * 100 + 1 * 10 + 0.
    /// Missing parts are 0 and a fourth is ignored. A first part of 5000 adds nothing, which leaves
    /// 20 from the 2.
    /// </summary>
    [Theory]
    [InlineData(null, 0)]
    [InlineData("x.y", 0)]
    [InlineData("8.1.0", 810)]
    [InlineData("10", 1000)]
    [InlineData("12.1", 1210)]
    [InlineData("7.1.2.9", 712)]
    [InlineData("5000.2", 20)]
    public void SystemVersionsAsNumbers(string text, int number) => Assert.Equal(number, PlatformAPI.VersionToNumber(text));
}

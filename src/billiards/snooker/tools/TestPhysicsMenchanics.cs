/*
 * Ties each slider to one physics value by a read and a write function, which look up the physics
 * instance anew at each use.
 */
namespace Billiards;

/// <summary>Sliders for three values of the physics, which count from its next step on.</summary>
public class TestPhysicsMenchanics : TestTool
{
    public Button m_btnSwitch;
    public SceneObject m_goSlider;
    public Slider m_sldBallDrag, m_sldBallAngularDrag, m_sldBallStopVelocity;

    static PhysicsManager Physics => PhysicsManager.Instance;

    protected override void SetUp()
    {
        BindToggle(m_btnSwitch, m_goSlider);
        Bind(m_sldBallDrag, "阻力：", () => Physics.m_fBallDrag, value => Physics.SetBallDrag(value));
        Bind(m_sldBallAngularDrag, "角阻力：", () => Physics.m_fBallAngularDrag, value => Physics.SetBallAngularDrag(value));
        Bind(m_sldBallStopVelocity, "停止速度：", () => Physics.m_fBallStopVelocity, value => Physics.SetBallStopVelocity(value));
    }

    void Bind(Slider slider, string label, Func<float> read, Action<float> write)
    {
        slider.Changed.Add(value =>
        {
            write(value);
            Refresh();
        });
        // The slider is not filled when it is bound, so each click on the switch loads the current
        // value.
        m_btnSwitch.Click.Add(Refresh);

        void Refresh()
        {
            // Reading back shows what the physics now holds, with up to four decimals: 0.123456
            // appears as 0.1235.
            slider.Value = read();
            slider.Object.Child("Text").Get<Text>().Text = $"{label}{read():0.####}";
        }
    }
}

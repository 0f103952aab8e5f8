namespace Billiards;

/// <summary>Frames a second, in whole numbers, measured anew whenever that many seconds have passed.</summary>
sealed class FrameMeter(float seconds)
{
    float since = Time.Real;
    int frames;

    public int Value { get; private set; }

    public void CountFrame()
    {
        frames++;
        var elapsed = Time.Real - since;
        if (elapsed >= seconds)
        {
            Value = (int)(frames / elapsed);
            frames = 0;
            since = Time.Real;
        }
    }
}

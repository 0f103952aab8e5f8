/// <summary>A picture download. A response that is not a picture, such as an error page, is a failure.</summary>
public sealed class PictureRequest : IDisposable
{
    /// <summary>Real seconds. Downloads go one by one, and a server that never answers must not hold up the others.</summary>
    const float TimeoutSeconds = 30;

    readonly WebRequest request;
    readonly float deadline = Time.Real + TimeoutSeconds;

    public PictureRequest(string url)
    {
        request = WebRequest.Get(url);
        Arrival = Wait.Until(() => request.IsDone || Time.Real > deadline);
    }

    /// <summary>Wait for this before reading the result.</summary>
    public Wait Arrival { get; }

    /// <summary>The downloaded picture; null after a failure.</summary>
    public Texture Texture => field ??= request.IsDone && request.Error == "" ? Platform.Pictures.Read(request.Bytes) : null;

    public byte[] Bytes => request.Bytes;

    /// <summary>The reason why there is no picture.</summary>
    public string Error => !request.IsDone ? "no answer in time" : request.Error != "" ? request.Error : "the answer is no picture";

    public void Dispose() => request.Dispose();
}

namespace Packer;

/// <summary>A rendered sound: samples from -1 to 1, the channels of each moment side by side.</summary>
public sealed record Wave(int Rate, int Channels, float[] Samples);

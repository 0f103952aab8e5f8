namespace Engine;

/// <summary>Has a size of its own, which a layout takes when it names none.</summary>
public interface INativeSize
{
    void SetNativeSize();
}

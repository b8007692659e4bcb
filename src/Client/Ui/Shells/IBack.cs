namespace Vardholm.Client;

/// <summary>A screen without a window that answers the back key in its own way.</summary>
public interface IBack
{
    void Back();
}

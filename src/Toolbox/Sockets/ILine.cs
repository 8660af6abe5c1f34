namespace Toolbox;

/// <summary>Bytes to and from the other side, in order and without gaps.</summary>
interface ILine
{
    void Send(ReadOnlySpan<byte> data);

    /// <summary>Waits for at least one byte; 0 when the other side has closed the line.</summary>
    int Receive(Span<byte> target);
}

namespace Toolbox;

/// <summary>Someone who recovers.</summary>
public interface IRecable
{
    /// <summary>How long it takes until it can recover again.</summary>
    float RecCDTime { get; set; }

    void Rec();
}

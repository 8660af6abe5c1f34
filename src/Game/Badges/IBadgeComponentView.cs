namespace Game;

/// <summary>A part of a badge, on the same object as its <see cref="BadgeView"/>. It follows the model of its kind.</summary>
public interface IBadgeComponentView
{
    Type ExpectedType { get; }

    /// <summary>Called once, if the badge has such a model; otherwise the part looks as the template has it.</summary>
    void Init(BadgeComponentModel data);
}

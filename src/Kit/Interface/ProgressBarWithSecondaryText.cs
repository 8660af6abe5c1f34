namespace Kit;

/// <summary>Has further texts around it: what a full bar gives, say.</summary>
public sealed class ProgressBarWithSecondaryText : ProgressBarWithText
{
    [Authored] internal Text[] _secondaryText = [];

    /// <summary>Texts for which there is no value become empty.</summary>
    public void SetSecondaryText(params ReadOnlySpan<string> values)
    {
        for (var i = 0; i < _secondaryText.Length; i++)
            if (_secondaryText[i].Exists())
                _secondaryText[i].Value = i < values.Length ? values[i] : "";
    }
}

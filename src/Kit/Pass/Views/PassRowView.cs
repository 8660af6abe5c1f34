namespace Kit;

/// <summary>A milestone in the season's window: its marker, and what each tier gives there.</summary>
public sealed class PassRowView : Component
{
    const float AppearSeconds = 0.3f;

    [Authored] internal PassMarkerView _marker = null!;

    /// <summary>In the order of <see cref="PassMilestoneModel.Rows"/>.</summary>
    [Authored] internal PassRewardSlotView[] _slots = [];

    public PassMarkerView Marker => _marker;

    public void Init(PassMilestoneModel milestone, int number, int points, PassWindowView window)
    {
        _marker.Init(number);
        for (var i = 0; i < _slots.Length; i++)
        {
            var tier = PassMilestoneModel.Rows[i];
            _slots[i].Object.SetActive(milestone.PassModel.IsTierEnabled(tier));
            _slots[i].Init(milestone, tier, points, window);
        }
    }

    public void UpdateView(int points)
    {
        foreach (var slot in _slots)
            slot.UpdateView(points);
    }

    /// <summary>Lets its parts pop up, a little out of step.</summary>
    internal void Appear(float delay)
    {
        Pop(_marker.Transform, delay);
        foreach (var slot in _slots)
            Pop(slot.Transform, delay + App.Current.Random.Between(0.05f, 0.2f));
    }

    static void Pop(Transform part, float delay)
    {
        part.LocalScale = Vector3.Zero;
        part.ScaleTo(1f, AppearSeconds).Eased(Ease.OutBack).Delay(delay).Unscaled();
    }
}

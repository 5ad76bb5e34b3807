namespace Engine;

/// <summary>A shining line through the places where its object has just been. It narrows and fades towards the oldest.</summary>
public sealed class TrailView : LineView
{
    readonly Queue<double> _expiries = [];

    /// <summary>How long each place is remembered.</summary>
    public float Seconds { get; set; } = 0.3f;

    /// <summary>When off, the trail grows no more and what there is of it runs out.</summary>
    public bool IsEmitting { get; set; } = true;

    protected override void OnLateUpdate()
    {
        if (IsEmitting && Time.Delta > 0)
        {
            Points.Add(Position);
            _expiries.Enqueue(Time.Elapsed + Seconds);
        }
        while (_expiries.TryPeek(out double expiry) && expiry < Time.Elapsed)
        {
            _expiries.Dequeue();
            Points.RemoveAt(0);
        }
    }

    protected override void OnDisable()
    {
        Points.Clear();
        _expiries.Clear();
    }
}

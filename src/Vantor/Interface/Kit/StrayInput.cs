namespace Vantor.Interface.Kit;

/// <summary>Keeps a choice that can't be undone from the click or key that was meant for what came before it.</summary>
public static class StrayInput
{
    /// <summary>Longer than the gap in a double click, shorter than it takes to read a word.</summary>
    public const float CalmSeconds = 0.35f;

    /// <summary>The element and its keys stay deaf for a moment, and for as long as somebody hammers on the keyboard.</summary>
    public static void IgnoreStrayInput(this Element element) => (element.Get<Guard>() ?? element.Add<Guard>()).Begin();

    sealed class Guard : Component
    {
        double _calmAt;

        public void Begin() => (_calmAt, IsEnabled, ((Element)Object).IgnoresPointer) = (Time.UnscaledElapsed + CalmSeconds, true, true);

        protected override void OnUpdate()
        {
            if (Game.Keyboard.WasAnyPressed)
                Begin();
            else if (Time.UnscaledElapsed >= _calmAt)
                IsEnabled = ((Element)Object).IgnoresPointer = false;
        }
    }
}

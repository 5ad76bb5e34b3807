namespace Engine;

public static class LivingExtensions
{
    extension<T>(T? living) where T : Living
    {
        /// <summary>Really null once destroyed. <c>?.</c>, <c>??</c> and <c>is</c> bypass <c>==</c>, so write <c>pet.OrNull?.Bark()</c>.</summary>
        public T? OrNull => living is null || living.IsDestroyed ? null : living;
    }
}

/*
 * Both overloads run the first step before returning, so a Coroutine that ends there raises
 * Finished before anyone can subscribe.
 */
using System.Collections;

namespace KVR;

/// <summary>Starts steps on a component.</summary>
public static class CoroutineExtensions
{
    public static Routine StartCoroutine(this Component owner, IEnumerator steps) => new(owner, steps);

    public static Coroutine<T> StartCoroutine<T>(this Component owner, IEnumerator wrapped) => new(owner, wrapped);
}

namespace Tessary.Platform.Shared;

/// <summary>A list of observers, who are told in the order in which they came and must not come or go meanwhile.</summary>
public abstract class Observable<T> : IObservable<T>
{
    public List<IObserver<T>> Observers { get; } = [];

    public virtual void Attach(IObserver<T> observer) => Observers.Add(observer);

    public virtual void Detach(IObserver<T> observer) => Observers.Remove(observer);

    public virtual void DetachAll() => Observers.Clear();

    public virtual void Notify()
    {
        foreach (IObserver<T> observer in Observers)
            observer.Update(this);
    }
}

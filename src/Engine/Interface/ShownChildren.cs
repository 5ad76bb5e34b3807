namespace Engine;

/// <summary>The active elements among some children, without those that have a canvas of their own. A loop over them makes no garbage.</summary>
public struct ShownChildren(ChildList children)
{
    int _next;

    public Element Current { get; private set; } = null!;

    public readonly ShownChildren GetEnumerator() => this;

    public bool MoveNext()
    {
        while (_next < children.Count)
        {
            if (children[_next++] is Element { IsHeldByParent: true } element)
            {
                Current = element;
                return true;
            }
        }
        return false;
    }
}

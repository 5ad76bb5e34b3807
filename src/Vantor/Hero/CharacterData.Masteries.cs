using Vantor.GameData;

namespace Vantor.Hero;

// A mastery grows in two steps: its next book is found or bought, then points are spent to learn it.
partial class CharacterData
{
    readonly Dictionary<MasteryType, int> _learned = StartingMasteries(), _found = StartingMasteries();

    public HashSet<BookRecord> UnseenBooks { get; } = [];
    public HashSet<BookRecord> AcknowledgedClaimableBookNotifications { get; } = [];

    /// <summary>Mana is of use once the hero knows a spell.</summary>
    public bool ManaIsAvailable() => FireballMastery > 0 || LightningMastery > 0 || HealMastery > 0 || InvisibilityMastery > 0;

    public int GetMasteryLevel(MasteryType mastery) =>
        _learned.TryGetValue(mastery, out int level) ? level : throw new ArgumentOutOfRangeException(nameof(mastery), mastery, null);

    public int GetMasteryDiscovered(MasteryType type) =>
        _found.TryGetValue(type, out int level) ? level : throw new ArgumentOutOfRangeException(nameof(type), type, null);

    public int GetMasteryPoints(MasteryCategory category) => category switch
    {
        MasteryCategory.Weapon => WeaponMasteryPoints,
        MasteryCategory.Spell => SpellMasteryPoints,
        MasteryCategory.Skill => SkillPoints,
        _ => throw new NotImplementedException($"Mastery points mapping not implemented for {category}"),
    };

    public int AddMasteryPoints(MasteryCategory category, int delta, string reason) => category switch
    {
        MasteryCategory.Weapon => AddWeaponMasteryPoints(delta, reason),
        MasteryCategory.Spell => AddSpellMasteryPoints(delta, reason),
        MasteryCategory.Skill => AddSkillPoints(delta, reason),
        _ => 0,
    };

    public void AddMasteryLevel(MasteryType mastery, int delta)
    {
        if (!_learned.ContainsKey(mastery))
            throw new NotImplementedException($"Adding mastery level not implemented for {mastery}");
        _learned[mastery] += delta;
        MarkTutorialStepSeen(TutorialInstructionStep.Mastery);
    }

    public void AddMasteryDiscovery(MasteryType type, int delta)
    {
        if (!_found.ContainsKey(type))
            throw new NotImplementedException($"Adding mastery discovery not implemented for {type}");
        _found[type] += delta;
    }

    /// <summary>The book's level becomes the discovered level of its mastery, also where that was higher.</summary>
    public void AddBook(BookRecord book) => AddMasteryDiscovery(book.MasteryType, book.Level - GetMasteryDiscovered(book.MasteryType));

    /// <summary>The books that the hero may find or buy next: at most one for each mastery.</summary>
    public List<BookRecord> GetAvailableBooks() => [.. BooksAbove(_found).Where(book => XpLevel >= book.UnlockLevel)];

    /// <summary>The hero's next level that makes a book available; null if none waits for one.</summary>
    public int? GetNextBookLevel() => BooksAbove(_found).Where(book => XpLevel < book.UnlockLevel).Min(book => (int?)book.UnlockLevel);

    /// <summary>The books that the hero owns and has the points to learn now.</summary>
    public HashSet<BookRecord> GetClaimableBooks() =>
        [.. BooksAbove(_learned).Where(book => _found[book.MasteryType] >= book.Level && GetMasteryPoints(book.Category) >= book.SkillPointCost)];

    public HashSet<BookRecord> GetUnseenClaimableBooks() => [.. GetClaimableBooks().Except(AcknowledgedClaimableBookNotifications)];

    public void MarkBooksSeen(MasteryType booksOfType)
    {
        UnseenBooks.RemoveWhere(book => book.MasteryType == booksOfType);
        AcknowledgedClaimableBookNotifications.UnionWith(GetClaimableBooks().Where(book => book.MasteryType == booksOfType));
    }

    public void MarkBookSeen(BookRecord record) => UnseenBooks.Remove(record);

    static IEnumerable<BookRecord> BooksAbove(Dictionary<MasteryType, int> levels) => Enum.GetValues<MasteryType>()
        .Select(mastery => BookRecord.FromCSV().FirstOrDefault(book => book.MasteryType == mastery && book.Level == levels[mastery] + 1))
        .OfType<BookRecord>();

    static Dictionary<MasteryType, int> StartingMasteries() => Enum.GetValues<MasteryType>().ToDictionary(
        mastery => mastery, mastery => mastery is MasteryType.Sword or MasteryType.Lockpick or MasteryType.Bash or MasteryType.Toxicology ? 1 : 0);
}

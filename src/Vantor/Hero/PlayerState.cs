using System.Diagnostics.CodeAnalysis;
using CorvaneCore.Logging;
using Vantor.GameData;
using Vantor.Hero.Items;
using Vantor.Hero.Pets;
using Vantor.Hero.Saving;
using Vantor.Hero.Trades;

namespace Vantor.Hero;

/// <summary>The one hero of the running game, with items, pets, fish and baits, and the save that keeps them.</summary>
public sealed partial class PlayerState
{
    /// <summary>Raising it also shows every player the popup of what is new, with its gift of tokens. A new member alone doesn't need it.</summary>
    public const int CurrentVersion = 4;

    /// <summary>The version of a save that wasn't there, or couldn't be read.</summary>
    public const int NoVersion = -1;

    static readonly ILogger Logger = LogManager.GetLogger<PlayerState>();

    public static bool IsInitialised => Slot.State != null;
    public static CharacterData CharacterData => Current._characterData;

    // The bag can be read by all, and changes only by its trades.
    public static ItemBag Items => Current._itemBag;
    public static Menagerie Pets => Current._menagerie;
    public static FishStock Fishes => Current._fishStock;
    public static BaitStock Baits => Current._baitStock;

    /// <summary>The bag without checks, events or saving. Only tests and prototypes may use it: anywhere else it doesn't compile.</summary>
    [Experimental("DebugBag", Message = "The game changes the bag by the methods in Hero/Trades")]
    public static (List<Item> Items, List<Pet> Pets, Dictionary<FishRecord, int> Fishes, Dictionary<BaitRecord, int> Baits) DebugBag =>
        (Current._items, Current._pets, Current._fishes, Current._baits);

    static SaveSlot Slot => Game.Current.State<SaveSlot>();
    static PlayerState Current => Slot.State ?? throw new InvalidOperationException("No hero has been loaded yet.");

    /// <summary>Loads the saved hero, or else the backup's, or else a new one begins. What can't be loaded is put aside, never deleted.</summary>
    public static (int LoadedVersion, int CurrentVersion) InitialiseWithPlayerPrefs(string playerPrefsKeyPrefix)
    {
        var source = new PlayerStatePlayerPrefsSource(playerPrefsKeyPrefix);
        Exception? failure = TryBegin(source, out int version);
        if ((failure != null || !source.HasBothHalves) && TryBackup(source))
            failure = TryBegin(source, out version);
        if (failure != null)
            version = BeginAnew(source, failure);

        bool hasLeftOutParts = Current._fit.HasLeftOutParts, isAnyFileAside = Game.Current.Preferences.PutAside.Count > 0;
        if (hasLeftOutParts)
        {
            Logger.LogWarning($"The save as it was is kept under '{source.CopyAside()}'.");
            SaveNotice.Post(SaveTrouble.PartsLeftOut);
        }
        if (isAnyFileAside && (source.HasBothHalves || version == NoVersion))
            SaveNotice.Post(version == NoVersion ? SaveTrouble.HeroPutAside : SaveTrouble.BackupLoaded);
        Slot.LoadTrouble = SaveNotice.Untold;

        if (hasLeftOutParts || Slot.IsSaveOwed)
            SaveState();
        else if (isAnyFileAside)
            Game.Current.Preferences.Save();
        return (version, CurrentVersion);
    }

    /// <summary>A new hero who is never saved.</summary>
    public static void InitialiseWithoutPersistence() => Begin(new PlayerState(new PlayerStateVoidSource()));

    /// <summary>Writes everything to the disk before it returns. A disk that refuses is no error: see <see cref="TakeTrouble"/>.</summary>
    public static void SaveState()
    {
        SaveSlot slot = Slot;
        slot.IsSaveOwed = slot.State is null || slot.Holds > 0;
        if (slot.IsSaveOwed)
            return;
        slot.State!.Save();
        slot.WasToldOfFailedWrite &= Game.Current.Preferences.IsSaveFailing;
    }

    /// <summary>Makes a change of several steps and saves once, at its end, so that no save ever holds half of it.</summary>
    public static void SaveAsOne(Action change)
    {
        Slot.Holds++;
        try
        {
            change();
        }
        finally
        {
            Slot.Holds--;
        }
        SaveState();
    }

    /// <summary>Deletes the save. The hero lives on in memory, and is not saved again.</summary>
    public static void ClearPersistedData() => Slot.State?.ResetPersistentState();

    /// <summary>What the player hasn't been told yet about the save. Each trouble is handed out once; ask as often as you like.</summary>
    public static SaveTrouble TakeTrouble()
    {
        SaveSlot slot = Slot;
        SaveTrouble trouble = slot.LoadTrouble;
        if (trouble != SaveTrouble.None)
        {
            slot.LoadTrouble = SaveTrouble.None;
            SaveNotice.MarkTold();
            return trouble;
        }
        bool wasTold = slot.WasToldOfFailedWrite;
        slot.WasToldOfFailedWrite = Game.Current.Preferences.IsSaveFailing;
        return slot.WasToldOfFailedWrite && !wasTold ? SaveTrouble.CannotWrite : SaveTrouble.None;
    }

    /// <summary>Loading may ask for a save. While there is no state none is written: neither a former hero nor half of this one.</summary>
    static int Begin(PlayerState state)
    {
        (Slot.State, Slot.IsSaveOwed, Slot.LoadTrouble) = (null, false, SaveTrouble.None);
        int version = state.Load();
        Slot.State = state;
        return version;
    }

    /// <summary>Returns what is wrong with the save, if anything.</summary>
    static Exception? TryBegin(IPlayerStateSource source, out int version)
    {
        var state = new PlayerState(source);
        try
        {
            version = Begin(state);
            return null;
        }
        catch (Exception error)
        {
            RuleContent.Verify();   // throws for a broken table: the save must then stay where it is
            Logger.LogWarning($"A save can't be loaded: {error.Message}");
            version = NoVersion;
            return error;
        }
    }

    /// <summary>Returns whether it has a hero, and the source is to be loaded anew. One who can't be loaded is put out of harm's way.</summary>
    static bool TryBackup(PlayerStatePlayerPrefsSource source)
    {
        PlayerStatePlayerPrefsSource backup = source.ReadBackup();
        if (backup.IsEmpty)
            return false;
        if (TryBegin(backup, out _) is null)
            source.Restore(backup);
        else
            Game.Current.Preferences.PutBackupAside();
        return true;
    }

    static int BeginAnew(PlayerStatePlayerPrefsSource source, Exception failure)
    {
        Logger.LogError("Loading state failed; Trying to start with empty inventory");
        Logger.LogError(failure);
        Logger.LogWarning($"The save is kept under '{source.CopyAside()}'.");
        SaveNotice.Post(SaveTrouble.HeroPutAside);
        source.ClearPersistedData();
        return Begin(new PlayerState(source));
    }
}

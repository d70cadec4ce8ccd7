#pragma once

#include <cstdint>

// What is known about the game on this device and the copy in the player's account.
struct ComparedGames
{
    // Main levels in all languages.
    int64_t Levels = 0;
    int64_t CopyLevels = 0;
    // The revision of the copy, and the one that this game was last synced with: 0 if never with this account.
    int64_t CopyRevision = 0;
    int64_t KnownRevision = 0;
    // This game has progress that the account does not have yet.
    bool HasUnsaved = false;
    // The only unsaved progress is a daily gift, which can still be collected in the copy as well.
    bool HasOnlyGift = false;
    // This game belongs to another account, and has no more unsaved levels than the copy has levels in total.
    bool IsKeptElsewhere = false;
    // The copy has more points and stars or, if those are equal, more coins and items.
    bool IsCopyRicher = false;
    bool IsCopyThere = true;
    // Somebody who helps the player has marked the copy to replace the game on the device.
    bool IsCopyForced = false;
    // The copy was saved by a version that never overwrites a copy without reading it first. Earlier versions did.
    bool IsCopyFromCarefulVersion = true;
};

enum class CopyVerdict
{
    KeepGame,
    SaveGame,
    TakeCopy,
    AccountIsDeleted
};

// Decides which of the two games is kept.
inline CopyVerdict CompareGames(const ComparedGames& games)
{
    const bool wasSynced = games.KnownRevision != 0;
    const bool isNewer = games.CopyRevision > games.KnownRevision;
    if (!games.IsCopyThere && wasSynced && isNewer)
        return CopyVerdict::AccountIsDeleted;
    if (games.IsCopyForced && games.CopyRevision != games.KnownRevision)
        return CopyVerdict::TakeCopy;
    // Two players share this device.
    if (games.IsKeptElsewhere && games.IsCopyThere)
        return CopyVerdict::TakeCopy;

    // The copy is this same game, continued or repaired on another device.
    const bool isOvertaken = wasSynced && isNewer && (!games.HasUnsaved || games.HasOnlyGift);
    if (isOvertaken && (games.IsCopyFromCarefulVersion || games.CopyLevels == games.Levels))
        return CopyVerdict::TakeCopy;
    if (games.CopyLevels != games.Levels)
        return games.CopyLevels > games.Levels ? CopyVerdict::TakeCopy : CopyVerdict::SaveGame;
    // The copy is only older if the database was restored from a backup. Another device may have continued from it.
    const bool isOlder = games.CopyRevision < games.KnownRevision;
    // Both games were played independently: a gift on one must not cost an evening's progress on the other.
    if ((isNewer || (isOlder && !games.HasUnsaved)) && games.IsCopyRicher)
        return CopyVerdict::TakeCopy;
    return wasSynced && (games.HasUnsaved || isOlder) ? CopyVerdict::SaveGame : CopyVerdict::KeepGame;
}

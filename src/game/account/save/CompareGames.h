#pragma once

#include <cstdint>

// The game on this device beside the copy in the player's account.
struct ComparedGames
{
    // Main levels in all languages.
    int64_t Levels = 0;
    int64_t CopyLevels = 0;
    // The revision of the copy, and the one on which this game rests: 0 when it has never met this account.
    int64_t CopyRevision = 0;
    int64_t KnownRevision = 0;
    // Something was done here that the account has not got yet.
    bool HasUnsaved = false;
    // That is a day's gift alone, which waits in the copy, too.
    bool HasOnlyGift = false;
    // It belongs to another account, which lacks no more levels of it than the copy would lose.
    bool IsKeptElsewhere = false;
    // Its player has more points and stars, or as many and more in coins and items.
    bool IsCopyRicher = false;
    bool IsCopyThere = true;
    // Somebody who helps the player wants it to be taken.
    bool IsCopyForced = false;
    // The device that has saved it writes over nothing unread. Earlier versions of the game did.
    bool IsCopyCareful = true;
};

enum class CopyVerdict
{
    KeepGame,
    SaveGame,
    TakeCopy,
    AccountIsGone
};

// Which of the two games goes on.
inline CopyVerdict CompareGames(const ComparedGames& games)
{
    const bool hasMet = games.KnownRevision != 0;
    const bool isNewer = games.CopyRevision > games.KnownRevision;
    if (!games.IsCopyThere && hasMet && isNewer)
        return CopyVerdict::AccountIsGone;
    if (games.IsCopyForced && games.CopyRevision != games.KnownRevision)
        return CopyVerdict::TakeCopy;
    // Two players share this device.
    if (games.IsKeptElsewhere && games.IsCopyThere)
        return CopyVerdict::TakeCopy;

    // Such a copy is this very game, played further or repaired on another device.
    const bool isOvertaken = hasMet && isNewer && (!games.HasUnsaved || games.HasOnlyGift);
    if (isOvertaken && (games.IsCopyCareful || games.CopyLevels == games.Levels))
        return CopyVerdict::TakeCopy;
    if (games.CopyLevels != games.Levels)
        return games.CopyLevels > games.Levels ? CopyVerdict::TakeCopy : CopyVerdict::SaveGame;
    // An older copy comes from a database that was put back. Another device may have gone on from there.
    const bool isOlder = games.CopyRevision < games.KnownRevision;
    // Each was played without the other: a gift on one does not cost an evening on the other.
    if ((isNewer || (isOlder && !games.HasUnsaved)) && games.IsCopyRicher)
        return CopyVerdict::TakeCopy;
    return hasMet && (games.HasUnsaved || isOlder) ? CopyVerdict::SaveGame : CopyVerdict::KeepGame;
}

#pragma once

// What a completed level has brought: the final screen plays it.
struct CompleteGameInfo
{
    // The next level.
    int PackId = 0;
    int LevelId = 0;
    bool IsPackComplete = false;
    int PreviousRating = 0;
    // 0 outside a tournament.
    int PreviousTournamentRating = 0;
    int ComboAmount = 0;
    int PreviousMoneyBoxCoins = 0;
};

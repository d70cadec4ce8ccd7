#pragma once

// How the player's finger moved over the letters of one level.
struct GameInputData
{
    int PatternSize = 0;
    int CorrectAreaTapCount = 0;
    int DeadZoneAreaTapCount = 0;
    int MissClickOtherAreaTapCount = 0;
    int SwipeLetterCancelCount = 0;
    int CorrectWordsCount = 0;
    int BonusWordsCount = 0;
    int LowLetterWordsCount = 0;
    int WrongWordsCount = 0;
    int IncorrectLetterSelectCount = 0;
    int CorrectSelectStreak = 0;
    float CorrectChoiceFactor = 0;
    float SelectWordAverageTime = 0;
    float CorrectSwipeAverageTime = 0;
    float WrongSwipeAverageTime = 0;
};

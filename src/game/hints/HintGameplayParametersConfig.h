#pragma once

// How many letters the third helper opens: at random places, at the beginnings of words, or both.
struct HintGameplayParametersConfig
{
    static constexpr int MaxCharsOpen = 10;

    int Hint3BaseModeRandom = 3;
    int Hint3BaseModeFirstLetters = 3;
    int Hint3BaseModeComboRandomFirstLetters = 2;
    int Hint3BaseModeComboRandomRandomLetters = 1;

    int Hint3RuvuvovodModeRandom = 3;
    // At least 2, because FishFirstCharsSelector may start with two letters.
    int Hint3RuvuvovodModeFirstLetters = 3;
    int Hint3RuvuvovodModeComboRandomFirstLetters = 2;
    int Hint3RuvuvovodModeComboRandomRandomLetters = 1;
    int Hint3RuvuvovodModeComboFixed = 3;

    int Hint3CrosswordModeRandom = 3;
    int Hint3CrosswordModeRandomLetters = 3;
    int Hint3CrosswordModeFirstLetters = 3;
};

#pragma once

#include "kit/player/Saved.h"

// How far the player has dived, in each language, and the running crossword.
class DepthSecretsPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    Saved<int> CurrentLevelId{this, PerLocale{"_DepthsSecrets_LevelId"}};
    Saved<std::string> BoardState{this, PerLocale{"_DepthsSecrets_LevelBoardState"}};
    Saved<std::string> BoardModel{this, PerLocale{"_DepthsSecrets_LevelBoardModel"}};
    Saved<bool> IsLevelOpened{this, PerLocale{"_DepthSecrets_IsOpened"}};

    // Forgets the running crossword.
    void ResetLevelOpened();

    std::string StoreState() const { return {}; }
};

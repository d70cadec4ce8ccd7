#pragma once

#include "game/dive/DepthSecretsSavedRecords.h"
#include "kit/player/Saved.h"

// How far the player has dived, in each language, and the running crossword.
class DepthSecretsPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    // Belongs to all languages.
    Saved<int, SavedForm::Protected> EnergyCount{this, "_EnergyCount"};
    Saved<DateTime> EnergyLastSavedUpdateTime{this, "_EnergyLastSavedUpdateTime"};

    Saved<int> CurrentLevelId{this, PerLocale{"_DepthsSecrets_LevelId"}};
    Saved<DepthSecretsProgressModel> CurrentElement{this, PerLocale{"_DepthSecrets_CurrentElement"}};

    Saved<std::string> BoardState{this, PerLocale{"_DepthsSecrets_LevelBoardState"}};
    Saved<std::string> BoardModel{this, PerLocale{"_DepthsSecrets_LevelBoardModel"}};
    // The energy is taken a moment before the level opens.
    Saved<bool, SavedForm::ExactFlag> IsLevelPaid{this, PerLocale{"_DepthSecrets_IsPaid"}};
    Saved<bool, SavedForm::ExactFlag> IsLevelOpened{this, PerLocale{"_DepthSecrets_IsOpened"}};
    // Forgets the running crossword.
    void ResetLevelOpened() { ResetLevelOpened(CurrentLocale()); }

    // Drawn for the next depth point.
    Saved<DepthSecretsRewardModel> CurrentReward{this, PerLocale{"_DepthSecrets_CurrentReward"}};
    // What a collected reward has not shown yet: the next visit of the map does.
    Saved<int> OwedChests{this, PerLocale{"_DepthSecrets_OwedChests"}};
    Saved<bool, SavedForm::ExactFlag> IsFinalDialogOwed{this, PerLocale{"_DepthSecrets_IsFinalDialogOwed"}};

    Saved<bool, SavedForm::ExactFlag> IsNewGameModeDialogShown{
        this, PerLocale{"_DepthSecrets_IsNewGameModeDialogShown"}};

    std::optional<DateTime> GetLastCompletedCrosswordLevelDate() const;
    void SetLastCompletedCrosswordLevelDate(DateTime date);

    DepthSecretsStateSnapshot GetSnapshot() const;
    // The energy is always taken, the progress of a language only if it is further.
    void SetSnapshot(const DepthSecretsStateSnapshot& snapshot);

    std::string StoreState() const;
    // Takes everything, further or not.
    void RestoreState(const std::string& text);

private:
    void ResetLevelOpened(const std::string& locale);
    bool IsFurther(const std::string& locale, int levelId, const DepthSecretsProgressModel& element) const;
    void ReplaceProgress(const std::string& locale, int levelId, const DepthSecretsProgressModel& element);

    Saved<std::string> _lastLevelCompleteDate{this, "_DepthSecrets_LastLevelCompleteDate"};
};

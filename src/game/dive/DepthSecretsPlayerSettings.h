#pragma once

#include "game/dive/DepthSecretsSavedRecords.h"
#include "kit/player/Saved.h"

// How far the player has dived, in each language, and the running crossword.
class DepthSecretsPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    // All languages share the energy.
    Saved<int, SaveFormat::Protected> EnergyCount{this, "_EnergyCount"};
    Saved<DateTime> EnergyLastSavedUpdateTime{this, "_EnergyLastSavedUpdateTime"};

    Saved<int> CurrentLevelId{this, PerLocale{"_DepthsSecrets_LevelId"}};
    Saved<DepthSecretsProgressModel> CurrentElement{this, PerLocale{"_DepthSecrets_CurrentElement"}};

    Saved<std::string> BoardState{this, PerLocale{"_DepthsSecrets_LevelBoardState"}};
    Saved<std::string> BoardModel{this, PerLocale{"_DepthsSecrets_LevelBoardModel"}};
    // There are two flags because the energy is taken a moment before the level opens.
    Saved<bool, SaveFormat::ExactFlag> IsLevelPaid{this, PerLocale{"_DepthSecrets_IsPaid"}};
    Saved<bool, SaveFormat::ExactFlag> IsLevelOpened{this, PerLocale{"_DepthSecrets_IsOpened"}};
    // Forgets the running crossword.
    void ResetLevelOpened() { ResetLevelOpened(CurrentLocale()); }

    // The reward that was chosen for the next depth point.
    Saved<DepthSecretsRewardModel> CurrentReward{this, PerLocale{"_DepthSecrets_CurrentReward"}};
    // What the player still has to get at the next visit to the map: chests from a collected reward, and the final
    // dialog.
    Saved<int> UncollectedChests{this, PerLocale{"_DepthSecrets_OwedChests"}};
    Saved<bool, SaveFormat::ExactFlag> IsFinalDialogDue{this, PerLocale{"_DepthSecrets_IsFinalDialogOwed"}};

    Saved<bool, SaveFormat::ExactFlag> IsNewGameModeDialogShown{
        this, PerLocale{"_DepthSecrets_IsNewGameModeDialogShown"}};

    std::optional<DateTime> GetLastCompletedCrosswordLevelDate() const;
    void SetLastCompletedCrosswordLevelDate(DateTime date);

    DepthSecretsStateSnapshot GetSnapshot() const;
    // Always replaces the energy, but the progress of a language only if the snapshot is further.
    void SetSnapshot(const DepthSecretsStateSnapshot& snapshot);

    std::string StoreState() const;
    // Replaces everything, even if the progress on this device is further.
    void RestoreState(const std::string& text);

private:
    void ResetLevelOpened(const std::string& locale);
    bool IsFurther(const std::string& locale, int levelId, const DepthSecretsProgressModel& element) const;
    void ReplaceProgress(const std::string& locale, int levelId, const DepthSecretsProgressModel& element);

    Saved<std::string> _lastLevelCompleteDate{this, "_DepthSecrets_LastLevelCompleteDate"};
};

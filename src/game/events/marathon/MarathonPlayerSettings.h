#pragma once

#include "kit/goods/ContainerItemType.h"
#include "kit/player/Saved.h"

// An Opened step has been reached, the reward of a Completed one has been given.
ENUM(MarathonProgressElementState, Closed = 0, Opened = 1, Completed = 2)

// A step of the running marathon, with the reward that was chosen for it at random.
struct MarathonStepModel
{
    MarathonProgressElementState State = MarathonProgressElementState::Closed;
    ContainerItemType Reward = ContainerItemType::Coins;
    int Count = 0;
    int Points = 0;

    void Fields(Archive& a)
    {
        a("s", State);
        a("r", Reward);
        a("c", Count);
        a("p", Points);
    }
};

// The running marathon, and the record that outlives it.
class MarathonPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;
    using Flag = Saved<bool, SaveFormat::ExactFlag>;

    Saved<std::vector<MarathonStepModel>> ProgressModel{this, "_MarathonProgressModel"};
    Saved<int> CurrentScore{this, "_MarathonCurrentScore"};
    // The record after this marathon has ended, and the record before it.
    Saved<int> HighScore{this, "_MarathonHighScore"};
    Saved<int> HighScoreLast{this, "_MarathonHighTotal"};
    // Whether the player has joined.
    Flag IsInitialized{this, "_MarathonIsInitialized"};
    Flag IsActive{this, "_MarathonIsActive"};
    Flag IsSuspended{this, "_MarathonIsSuspended"};
    Flag IsStartDialogShown{this, "_MarathonIsStartDialogShown"};
    // The player has joined on the main menu, so the next level shows the steps.
    Flag IsAcceptedInStartScreen{this, "_MarathonIsAcceptedInStartScreen"};
    Saved<float> LastDialogProgress{this, "_MarathonLastDialogProgress"};

    bool HasProgressModelKey() const { return ProgressModel.IsStored(); }
    bool IsProgressModelEmptyList() { return Saved<std::string>(this, "_MarathonProgressModel").Get() == "[]"; }
    // Deleted values read as their defaults.
    void SetEventDefaults() { ClearEvent(); }
    void ClearEvent()
    {
        ProgressModel.Delete();
        CurrentScore.Delete();
        HighScore.Delete();
        LastDialogProgress.Delete();
        for (Flag* flag : {&IsInitialized, &IsActive, &IsSuspended, &IsStartDialogShown, &IsAcceptedInStartScreen})
            flag->Delete();
    }
};

#pragma once

#include "base/objects/Object.h"
#include "game/levels/HintType.h"

#include <string>
#include <vector>

// All times are seconds of game time.
struct AutoCompeteTaskSettings
{
    bool IsEnabled = true;
};

struct StopByClickTaskSettings : AutoCompeteTaskSettings
{
    float StartDelay = 0.5f;
};

struct ScreenshotTaskSettings : AutoCompeteTaskSettings
{
    explicit ScreenshotTaskSettings(std::string folderName) : ScreenshotFolderName(std::move(folderName)) {}

    bool IsScreenshotEnabled = false;
    std::string ScreenshotFolderName;
    float ScreenshotDelay = 0.4f;
};

struct CloseTutorialsTaskSettings : ScreenshotTaskSettings
{
    using ScreenshotTaskSettings::ScreenshotTaskSettings;

    float CloseTutorialsDelay = 0.5f;
};

struct CloseDialogTaskSettings : ScreenshotTaskSettings
{
    using ScreenshotTaskSettings::ScreenshotTaskSettings;

    float CloseDialogDelay = 0.5f;
};

struct SelectWordsMainGameTaskSettings : AutoCompeteTaskSettings
{
    float StartDelay = 1.5f;
    float WordSelectInterval = 0.7f;
    float WordCheckInterval = 0.3f;
    float WordWrongInterval = 0.5f;
    float CharacterSelectInterval = 0.08f;
};

struct HintUseTaskSettings : AutoCompeteTaskSettings
{
    std::vector<HintType> HintTypes;
    float HintUseInterval = 5;
    float HintUserChooseTime = 1;
};

struct ContinueMainGameTaskSettings : ScreenshotTaskSettings
{
    using ScreenshotTaskSettings::ScreenshotTaskSettings;

    float RewardScreenWait = 2;
    float RewardScreenDelay = 1.5f;
    float RewardConfirmationInterval = 1;
    float RestartDelay = 1;
};

// How the robot plays. The panel changes it for this run of the game; a task reads a value each time it needs it.
struct MainGameAutoCompleteConfig : Object
{
    // The folder for the robot's screenshots, among the player's files.
    std::string BaseDirectoryName = "autoplay";
    ::StopByClickTaskSettings StopByClickTaskSettings;
    AutoCompeteTaskSettings StopByExitMainGameTaskSettings;
    AutoCompeteTaskSettings DisableAdsTaskSettings;
    AutoCompeteTaskSettings DisableInteractionTaskSettings;
    ::CloseTutorialsTaskSettings CloseTutorialsTaskSettings{"tutorials"};
    ::CloseDialogTaskSettings CloseDialogTaskSettings{"dialogs"};
    SelectWordsMainGameTaskSettings SelectWordsTaskSettings;
    ::HintUseTaskSettings HintUseTaskSettings;
    ::ContinueMainGameTaskSettings ContinueMainGameTaskSettings{"levels"};
};

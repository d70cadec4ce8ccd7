#include "game/analytics/AppAnalytics.h"

#include "base/text/Format.h"
#include "game/analytics/AnalyticsValue.h"
#include "game/dive/DepthSecretsFinalScreenButtonState.h"
#include "game/dive/DepthSecretsStartButtonViewState.h"

namespace
{
AnalyticsMap DepthSecretsLevelInfoDictionary(const std::string& locale, int levelId)
{
    return {{locale, AnalyticsMap{{"level_id", levelId}}}};
}

AnalyticsMap DepthSecretsPackInfoDictionary(const std::string& locale, int packId)
{
    return {{locale, AnalyticsMap{{"pack_id", packId}}}};
}

const char* GetDepthSecretsFinalScreenButtonState(DepthSecretsFinalScreenButtonState state)
{
    switch (state)
    {
    case DepthSecretsFinalScreenButtonState::NextLevel:
        return "next_level";
    case DepthSecretsFinalScreenButtonState::PackComplete:
        return "pack_complete";
    }
    throw RangeError("Invalid DepthSecretsFinalScreenButtonState");
}
}

void AppAnalytics::TrackDepthSecretsNewModeDialogOpen()
{
    TrackEvent("crossword_start_dialog_open");
}

void AppAnalytics::TrackDepthSecretsNewModeDialogClose(const std::string& closeBy)
{
    TrackEvent("crossword_start_dialog_close", "close_by", closeBy);
}

void AppAnalytics::TrackDepthSecretsStartScreenClick(DepthSecretsStartButtonViewState state)
{
    TrackEvent("crossword_start_screen_click", "button_state", EnumName(state));
}

void AppAnalytics::TrackDepthSecretsLevelScreenOpen(const std::string& placement)
{
    TrackEvent("crossword_level_screen_open", "placement", placement);
}

void AppAnalytics::TrackDepthSecretsLevelScreenPlay(int levelId)
{
    TrackEvent("crossword_level_screen_play_click", "level_id", levelId);
}

void AppAnalytics::TrackDepthSecretsGameScreenOpenEvent()
{
    TrackEvent("crossword_game_screen_open");
}

void AppAnalytics::TrackDepthSecretsLevelScreenBackClick()
{
    TrackEvent("crossword_level_screen_back_click");
}

void AppAnalytics::TrackDepthSecretsProgression(int levelId)
{
    TrackProperty("crossword_unlocked_level", levelId);
}

void AppAnalytics::TrackDepthSecretsCompleteLevel(int levelId)
{
    Guard([&] { TrackEvent("crossword_complete_level", DepthSecretsLevelInfoDictionary(Locale(), levelId)); });
}

void AppAnalytics::TrackDepthSecretsCompletePack(int packId)
{
    Guard([&] { TrackEvent("crossword_complete_pack", DepthSecretsPackInfoDictionary(Locale(), packId)); });
}

void AppAnalytics::TrackDepthSecretsFinalScreenOpen()
{
    TrackEvent("crossword_final_screen_open");
}

void AppAnalytics::TrackDepthSecretsFinalScreenButtonClick(DepthSecretsFinalScreenButtonState state)
{
    Guard(
        [&]
        { TrackEvent("crossword_final_screen_button_click", "state", GetDepthSecretsFinalScreenButtonState(state)); });
}

void AppAnalytics::TrackDepthSecretsEndLevelDialogOpen()
{
    TrackEvent("crossword_end_level_dialog_open");
}

void AppAnalytics::TrackCrosswordNoEnergy()
{
    TrackEvent("crossword_no_energy");
}

void AppAnalytics::TrackCrosswordEnergyRestoreDialogOpen()
{
    TrackEvent("crossword_energy_restore_dialog_open");
}

void AppAnalytics::TrackCrosswordEnergyRestoreDialogExitClick()
{
    TrackEvent("crossword_energy_restore_dialog_exit_click");
}

void AppAnalytics::TrackCrosswordEnergyRestoreDialogCoinRestoreClick()
{
    TrackEvent("crossword_energy_restore_dialog_coin_restore_click");
}

void AppAnalytics::TrackCrosswordEnergyRestoreDialogAdsRestoreClick()
{
    TrackEvent("crossword_energy_restore_dialog_ads_restore_click");
}

void AppAnalytics::TrackCrosswordFactOpenEvent()
{
    TrackEvent("crossword_fact_open");
}

void AppAnalytics::TrackCrosswordFactRating(int crosswordFactId, bool like)
{
    const AnalyticsMap fact{{Format("crossword_fact_{0}", crosswordFactId), like ? "like" : "dislike"}};
    Guard([&] { TrackEvent("crossword_fact_rating", {{Locale(), fact}}); });
}

void AppAnalytics::TrackDepthSecretsStartScreenTutorialOpen()
{
    TrackEvent("crossword_start_screen_tutorial_open");
}

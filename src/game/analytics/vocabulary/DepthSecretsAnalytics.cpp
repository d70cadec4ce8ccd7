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

void AppAnalytics::TrackDepthSecretsStartScreenClick(DepthSecretsStartButtonViewState state)
{
    TrackEvent("crossword_start_screen_click", "button_state", EnumName(state));
}

void AppAnalytics::TrackDepthSecretsCompleteLevel(int levelId)
{
    Guard([&] { TrackEvent("crossword_complete_level", DepthSecretsLevelInfoDictionary(Locale(), levelId)); });
}

void AppAnalytics::TrackDepthSecretsCompletePack(int packId)
{
    Guard([&] { TrackEvent("crossword_complete_pack", DepthSecretsPackInfoDictionary(Locale(), packId)); });
}

void AppAnalytics::TrackDepthSecretsFinalScreenButtonClick(DepthSecretsFinalScreenButtonState state)
{
    Guard(
        [&]
        { TrackEvent("crossword_final_screen_button_click", "state", GetDepthSecretsFinalScreenButtonState(state)); });
}

void AppAnalytics::TrackCrosswordFactRating(int crosswordFactId, bool like)
{
    const AnalyticsMap fact{{Format("crossword_fact_{0}", crosswordFactId), like ? "like" : "dislike"}};
    Guard([&] { TrackEvent("crossword_fact_rating", {{Locale(), fact}}); });
}

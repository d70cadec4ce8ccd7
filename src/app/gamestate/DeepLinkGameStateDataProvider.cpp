#include "app/gamestate/DeepLinkGameStateDataProvider.h"

std::optional<std::string> DeepLinkGameStateDataProvider::TryGet(GameStatePart part) const
{
    switch (part)
    {
    case GameStatePart::CoinsCount:
        return Find<std::string>(GameStateParameterType::CoinsCount);
    case GameStatePart::NoAds:
        return Find<std::string>(GameStateParameterType::DiasableNoAds);
    case GameStatePart::ShellsCount:
        return Find<std::string>(GameStateParameterType::ShellsCount);
    case GameStatePart::StarsCount:
        return Find<std::string>(GameStateParameterType::StarsCount);
    case GameStatePart::AquariumState:
        return Find<std::string>(GameStateParameterType::AquariumState);
    case GameStatePart::InventoryState:
        return Find<std::string>(GameStateParameterType::InventoryState);
    case GameStatePart::CollectionsState:
        return Find<std::string>(GameStateParameterType::CollectionsState);
    case GameStatePart::DailyLevelState:
        return Find<std::string>(GameStateParameterType::DailyLevelState);
    case GameStatePart::PlayerProgressState:
        return Find<std::string>(GameStateParameterType::PlayerProgressState);
    case GameStatePart::PlayerProfile:
        return "";
    case GameStatePart::CalendarRewardState:
    case GameStatePart::AnalyticsState:
    case GameStatePart::QuestsState:
    case GameStatePart::DepthSecretsState:
        break;
    }
    return {};
}

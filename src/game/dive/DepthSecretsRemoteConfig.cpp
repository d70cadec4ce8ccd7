#include "game/dive/DepthSecretsRemoteConfig.h"

bool DepthSecretsViewConfig::GetTimerVisibility(DepthSecretsTimerPlacement placement) const
{
    switch (placement)
    {
    case DepthSecretsTimerPlacement::MainMenu:
        return IsShowTimerInMainMenu;
    case DepthSecretsTimerPlacement::LevelsScreen:
        return IsShowTimerInLevelsScreen;
    case DepthSecretsTimerPlacement::FinalScreen:
        return IsShowTimerInFinalScreen;
    default:
        return true;
    }
}

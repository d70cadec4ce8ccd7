#pragma once

#include "kit/player/PlayerInfo.h"
#include "kit/player/Saved.h"

// Saved data of earlier versions. Nothing reads it any more, but its keys must not be used for anything else.
class OldPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    Saved<bool> IsPrivacyPolicyApply{this, "_IsPrivacyPolicyApply"};
    Saved<bool> IsMigrateToCoinsDialogShown{this, "_MigrateToCoinsDialogShown"};
    Saved<bool> IsExtraWordsTutorialShown{this, "_IsExtraWordsTutorialShown"};
    Saved<bool> IsBingoTutorialShown{this, "_IsBingoTutorialShown"};
    Saved<bool> IsJoinedVkGroup{this, "_IsJoinedVkGroup"};
    Saved<bool> IsJoinedVkGamesGroup{this, "_IsJoinedVkGamesGroup"};
    Saved<bool> IsReceiveSocialLoginBonus{this, "_IsReceiveSocialLoginBonus"};
    Saved<bool> IsReceiveSocialInviteFriendsBonus{this, "IsReceiveSocialInviteFriendsBonus"};
    Saved<DateTime> LastBotsSimulationDate(DateTime now) { return {this, "_LastBotsSimulationDate", now}; }
    Saved<DateTime> LastSocialMessagePostDate{this, "_LastSocialMessagePostDate"};
    Saved<DateTime> LastATTRequestDate(DateTime utcNow);
    Saved<std::vector<PlayerInfo>, PlayerInfoFormat> FriendsInfoList{this, "_FriendsInfo"};

    // The GUIDs of links whose gift the player has already received.
    Saved<std::string> UsedDeepLinkGuids{this, "_UsedDeepLinkGuids"};
    bool IsDeepLinkGuidUsed(std::string_view guid) const;
    void AddUsedDeepLinkGuid(std::string_view guid);
};

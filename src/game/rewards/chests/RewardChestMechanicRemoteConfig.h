#pragma once

#include "kit/config/documents/JsonConfig.h"

// The length of the row of chests, and when a chest offers its bonus.
struct RewardChestMechanicConfig
{
    int SequenceLength = 0;
    float HandCursorShowDelaySec = 0;
    int ConfirmationAlwaysMinCount = 0;
    int ConfirmationNeverMaxCount = 0;
    int RewardedVideoConfirmationInterval = 0;
    int InAppConfirmationInterval = 0;
    int ShowInAppAfterOfferPurchaseInterval = 0;
    int AddRewardedShowLevel = 0;
    int SeaStarHintOpenLevel = 0;

    void Fields(Archive& a)
    {
        a("sequence_lenth", SequenceLength);
        a("hand_cursor_show_delay_sec", HandCursorShowDelaySec);
        a("confirmation_always_min_count", ConfirmationAlwaysMinCount);
        a("confirmation_never_max_count", ConfirmationNeverMaxCount);
        a("rewarded_video_confirmation_itreval", RewardedVideoConfirmationInterval);
        a("in_app_confirmation_interval", InAppConfirmationInterval);
        a("confirmWindow_inapp_show_after_offer_purchase", ShowInAppAfterOfferPurchaseInterval);
        a("add_rewarded_show_level", AddRewardedShowLevel);
        a("seastar_hint_open_level", SeaStarHintOpenLevel);
    }
};

class RewardChestMechanicRemoteConfig : public JsonConfig<RewardChestMechanicConfig>
{
public:
    RewardChestMechanicRemoteConfig() : JsonConfig("reward_chest_mechanic_config") {}
};

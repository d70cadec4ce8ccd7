#pragma once

#include "game/placements/PromotionDialogsPlacementsRemoteConfig.h"
#include "game/store/promotions/PromotionListRemoteConfig.h"

// The documents that tell what is offered and where, for whoever needs them all.
struct PromotionsRemoteConfig : Object
{
    PromotionsRemoteConfig(
        PromotionListRemoteConfig& list, PromotionDialogsPlacementsRemoteConfig& placements,
        ::StaticDialogsPlacementsRemoteConfig& staticPlacements)
        : ListConfig(list),
          DialogsPlacementsConfig(placements),
          StaticDialogsPlacementsRemoteConfig(staticPlacements)
    {
    }

    PromotionListRemoteConfig& ListConfig;
    PromotionDialogsPlacementsRemoteConfig& DialogsPlacementsConfig;
    ::StaticDialogsPlacementsRemoteConfig& StaticDialogsPlacementsRemoteConfig;
};

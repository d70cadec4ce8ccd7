#pragma once

#include "game/store/offers/StoreRemoteConfigs.h"

// The documents of the shop, for whoever needs them all.
struct StoreConfig : Object
{
    StoreConfig(StoreBundleRemoteConfig& bundles, StoreViewRemoteConfig& view, StoreGiftsRemoteConfig& gifts)
        : Bundles(bundles),
          View(view),
          Gifts(gifts)
    {
    }

    StoreBundleRemoteConfig& Bundles;
    StoreViewRemoteConfig& View;
    StoreGiftsRemoteConfig& Gifts;
};

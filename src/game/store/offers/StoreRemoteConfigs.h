#pragma once

#include "game/store/offers/GiftType.h"
#include "kit/config/documents/JsonConfig.h"
#include "kit/goods/RewardChestConfig.h"
#include "kit/goods/StoreBundleConfig.h"

class LocalizationUtils;

// The offers of the shop in their order, the tiers of the money box among them.
class StoreBundleRemoteConfig : public JsonConfig<std::vector<StoreBundleConfig>>
{
public:
    explicit StoreBundleRemoteConfig(LocalizationUtils* texts) : JsonConfig("store_bundle_config"), _texts(texts) {}

    void Check(const std::vector<StoreBundleConfig>& offers) const override
    {
        RefuseIf(offers.empty(), "the shop would sell nothing");
    }

    // Null when the shop has no such offer.
    const StoreBundleConfig* Find(const std::string& offerId) const;

protected:
    void OnParseComplete() override;

private:
    // Null where nothing is shown.
    LocalizationUtils* _texts;
};

// The row of a gift in the shop, and the chest that it opens. Both have the same id.
struct GiftConfig
{
    StoreBundleConfig Bundle;
    RewardChestConfig Reward;

    void Check() const { RefuseIf(Reward.ChestId != Bundle.OfferId, "offer and chest have different ids"); }

    void Fields(Archive& a)
    {
        a("Bundle", Bundle);
        a("Reward", Reward);
    }
};

struct StoreGiftsConfig
{
    OrderedMap<GiftType, GiftConfig> Gifts;
    // The gift for each weekday in UTC, starting with Sunday.
    std::vector<GiftType> GiftsByDayOfWeek;

    void Check() const
    {
        RefuseIf(GiftsByDayOfWeek.size() != 7, "a week has 7 gifts");
        for (const GiftType type : GiftsByDayOfWeek)
            RefuseIf(!Gifts.Contains(type), "the gift " + EnumName(type) + " is missing");
    }

    void Fields(Archive& a)
    {
        a("Gifts", Gifts);
        a("GiftsByDayOfWeek", GiftsByDayOfWeek);
    }
};

class StoreGiftsRemoteConfig : public JsonConfig<StoreGiftsConfig>
{
public:
    explicit StoreGiftsRemoteConfig(LocalizationUtils* texts) : JsonConfig("store_gifts_config"), _texts(texts) {}

protected:
    void OnParseComplete() override;

private:
    // Null where nothing is shown.
    LocalizationUtils* _texts;
};

struct StoreViewConfig
{
    // Whether the rows of the shop appear and disappear with an animation.
    bool NeedAnimateItems = false;
    // Documents may hold it; nothing reads it.
    bool NeedShowPromotion = false;
    // The offers for the short form of the shop, which shows as many as fit, in this order.
    std::vector<std::string> MinBundleList;

    void Fields(Archive& a)
    {
        a("NeedAnimateItems", NeedAnimateItems);
        a("NeedShowPromotion", NeedShowPromotion);
        a("MinBundleList", MinBundleList);
    }
};

class StoreViewRemoteConfig : public JsonConfig<StoreViewConfig>
{
public:
    StoreViewRemoteConfig() : JsonConfig("store_view_config") {}
};

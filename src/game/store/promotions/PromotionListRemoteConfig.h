#pragma once

#include "game/store/promotions/PromotionConfigs.h"
#include "kit/config/documents/JsonConfig.h"

class LocalizationUtils;

// All promotions. Another document decides where and when they are shown.
class PromotionListRemoteConfig : public JsonConfig<PromotionListConfig>
{
public:
    explicit PromotionListRemoteConfig(LocalizationUtils* texts) : JsonConfig("promotion_list_config"), _texts(texts) {}

    // All promotions with an id: first the lists, then the single records. Valid until the next document is applied.
    std::vector<const IPromotionConfig*> GetPromotionConfigs() const;
    // The first one with that id, or null.
    const IPromotionConfig* Find(const std::string& promotionId) const;

protected:
    void OnParseComplete() override;

private:
    // Null where nothing is shown.
    LocalizationUtils* _texts;
};

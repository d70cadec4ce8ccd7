#pragma once

#include "game/store/promotions/PromotionConfigs.h"
#include "kit/config/documents/JsonConfig.h"

class LocalizationUtils;

// What can be promoted. Where and when, another document says.
class PromotionListRemoteConfig : public JsonConfig<PromotionListConfig>
{
public:
    explicit PromotionListRemoteConfig(LocalizationUtils* texts) : JsonConfig("promotion_list_config"), _texts(texts) {}

    // The lists, then the three single records, unless they have no id. Good until the next document is applied.
    std::vector<const IPromotionConfig*> GetPromotionConfigs() const;
    // The first one with that id, or null.
    const IPromotionConfig* Find(const std::string& promotionId) const;

protected:
    void OnParseComplete() override;

private:
    // Null where nothing is shown.
    LocalizationUtils* _texts;
};

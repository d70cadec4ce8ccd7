#pragma once

#include "base/collections/OrderedMap.h"

#include <map>
#include <string>

class AppAnalytics;

// Texts that arrive while the game is running, by language. They are not saved.
class RuntimeTranslations
{
public:
    explicit RuntimeTranslations(AppAnalytics& analytics) : _analytics(analytics) {}

    // values holds the text for each locale name. Later texts replace earlier ones.
    void Add(const std::string& key, const OrderedMap<std::string, std::string>& values);
    // A missing text shows its key in brackets and is reported.
    std::string Get(const std::string& locale, const std::string& key) const;
    bool ContainsKey(const std::string& locale, const std::string& key) const;

private:
    AppAnalytics& _analytics;
    // By locale, then by key.
    std::map<std::string, std::map<std::string, std::string>> _translations;
};
